/*
 * Puts off onInitView until startDelay has passed since the last showing; a cell that is hidden or
 * has no skin by then is not started.
 */
#include "ui/lists/SimpleListCell.h"

void SimpleListCell::initView() {
    // The cell may have been shown before its skin was there, so the wait begins again.
    if (wasShown)
        awaitStart();
    dispatchEventWith(COMPLETE);
}

void SimpleListCell::setVisible(bool value) {
    ModuleBaseView::setVisible(value);
    if (value && !started)
        awaitStart();
}

void SimpleListCell::awaitStart() {
    wasShown = true;
    startTimer.start(startDelay, {this, &SimpleListCell::start});
}

void SimpleListCell::start() {
    if (!skin() || !visible())
        return;
    started = true;
    onInitView();
}

void SimpleListCell::dispose() {
    wasShown = false;
    startTimer.stop();
    ModuleBaseView::dispose();
}
