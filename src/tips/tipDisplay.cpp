/*
 * Switches on auto-scaling for the text fields that `getClassChildren` returns.
 */
#include "tips/tipDisplay.h"

#include "ui/view/BaseView.h"

void shrinkLongTexts(const BaseView& view) {
    for (const Ref<TextField>& label : view.getClassChildren<TextField>())
        label->setAutoScale(true);
}
