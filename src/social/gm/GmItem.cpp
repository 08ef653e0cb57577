/*
 * Logs a released tap and has gmLabels read from the button's label what to do.
 */
#include "social/gm/GmItem.h"

#include "core/log/Log.h"
#include "pages/ContentType.h"
#include "pages/ShowContentEvent.h"
#include "social/gm/GmController.h"
#include "social/gm/gmLabels.h"
#include "ui/view/TouchEventCheck.h"

void GmItem::init() {
    BaseView::init();
    addTouchListener({this, &GmItem::onTouch});
    setUiRPath(layoutPath);
}

void GmItem::onInitView() {
    setText("_txt", label);
}

void GmItem::onTouch(TouchEvent& event) {
    if (!TouchEventCheck::isRelease(event))
        return;
    Log::Add("触摸gm" + label);
    // The word is only logged here; cheatOf reads the same label again and may find a cheat in it.
    if (const auto word = gmLabels::checkedWord(label))
        Log::Add("检测" + std::string(*word));
    // The welfare page is tried only for a label that yields no cheat.
    if (const auto cheat = gmLabels::cheatOf(label))
        GmController::getInstance().add(cheat->type, cheat->value);
    else if (gmLabels::opensWelfare(label))
        ShowContentEvent::send(ContentType::TYPE_6);
}
