/*
 * Labels a sort button with its option's text and, on a tap, broadcasts that option, which the
 * picker page stores as the mode's current sort.
 */
#include "heroes/picker/YLSelectBtn.h"

#include "core/notify/GameDispatcher.h"
#include "heroes/picker/YLSelectManager.h"

void YLSelectBtn::onInitView() {
    bindTouchEvent("_btn", {this, &YLSelectBtn::announce});
    ItemCell::onInitView();
}

void YLSelectBtn::showItem(const int& option) {
    name = "sort" + std::to_string(option);
    setText("_btn", YLSelectManager::getSortDes(option));
}

void YLSelectBtn::announce() {
    GameDispatcher::sendNotify(YLSelectInstance::MERC_SELECT_CLICK_SORT, data().value());
}
