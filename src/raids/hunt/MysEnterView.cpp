/*
 * Shows how many treasure maps of each kind the player owns and lets him spend one. A touch on a
 * kind's button runs offerToSpend, which checks and asks before MysCtrl::useMap sends the request.
 * The counts are renewed when the page comes on show and when items change, so spending a map
 * needs no update of its own here.
 */
#include "raids/hunt/MysEnterView.h"

#include "core/tables/LanguageConfig.h"
#include "items/bag/ItemEvent.h"
#include "items/bag/ItemManager.h"
#include "raids/hunt/MysCtrl.h"
#include "raids/hunt/MysMgr.h"
#include "tips/warn.h"
#include "ui/modal/Alert.h"

namespace {

int mapsOwned(int slot) {
    return ItemManager::getInstance().get_num_by_cfg_id(MysMgr::mapItem(slot));
}

// Both refusals come before the question, so the player is not asked to confirm what would be
// turned down. A missing map is reported ahead of a hunt still in progress.
void offerToSpend(int slot) {
    if (mapsOwned(slot) <= 0)
        return warn(LanguageConfig::phrase("宝藏图数量不足"));
    if (MysMgr::getInstance().isInProgress())
        return warn(LanguageConfig::phrase("请先完成现有的神秘宝藏"));
    // The callback has no owner and captures just the slot number, so it needs nothing of the
    // page.
    Alert::show(LanguageConfig::phrase("是否消耗一个宝藏地图开启宝藏？"),
                {.flags = Alert::OK | Alert::CANCEL,
                 .modal = true,
                 .para = {.OKLabel = LanguageConfig::phrase("确定"), .CancelLabel = LanguageConfig::phrase("取消")},
                 .agreed = {nullptr, [slot] { MysCtrl::getInstance().useMap(slot); }}});
}

} // namespace

void MysEnterView::init() {
    ContentView::init();
    setBtnStyle(ContentBtnType::BTN_RETURN);
    setUiRPath("mys/mys_dun_enter.ui");
}

void MysEnterView::onInitView() {
    // Slots count from 1, as the controls do: slot 1 belongs to "_btn_1" and "_lbl_num1".
    for (int slot = 1; slot <= MysMgr::mapKinds; ++slot)
        bindTouchEvent("_btn_" + std::to_string(slot), {this, [slot] { offerToSpend(slot); }});
}

void MysEnterView::listen(Listening& on) {
    on.notification(ItemEvent::ITEM_CHANGE, {this, &MysEnterView::showMapCounts});
}

void MysEnterView::showMapCounts() {
    for (int slot = 1; slot <= MysMgr::mapKinds; ++slot)
        setText("_lbl_num" + std::to_string(slot), LanguageConfig::phrase("剩余:{0}", mapsOwned(slot)));
}
