/*
 * Shows the time text of the stamina gift and the list of gifts by VIP level. `askServer` requests
 * the state, and the answer is not handled here: it arrives through `WelfareManager` and its
 * change event. That event, a change of VIP level and coming on show lead to the same
 * `updateView`, which reads everything anew.
 */
#include "welfare/gifts/TLView.h"

#include "core/display/PopKey.h"
#include "core/notify/GameDispatcher.h"
#include "core/notify/notifications.h"
#include "core/tables/LanguageConfig.h"
#include "core/time/TimeUtil.h"
#include "engine/loop/EventLoop.h"
#include "vip/VipManager.h"
#include "welfare/WelfareManager.h"
#include "welfare/centre/WelfareRequest.h"
#include "welfare/gifts/giftRules.h"

namespace {

constexpr std::pair<std::string_view, int> energyLabels[] = {
    {"_N_Label_miaoshu1", 1574}, {"_N_Label_miaoshu2", 1575}, {"_N_Label_miaoshu4", 1576}, {"_N_Label_look1", 1564}};

} // namespace

void TLView::init() {
    ContentView::init();
    setBtnStyle(ContentBtnType::BTN_RETURN);
    // The page's own layout is set only in the callback, once the layout of the rows has been
    // loaded.
    loadClass({TLItem::LAYOUT}, {this, [this] { setUiRPath("welfare/welfare_tl.ui"); }});
}

void TLView::onInitView() {
    for (const auto& [label, text] : energyLabels)
        setText(label, LanguageConfig::Get(text));
    list = make<TLList>(QVLayout{.ItemWidth = 570, .ItemHeight = 129, .PageSize = 3, .RowSpace = 0, .BottomSpace = 0});
    replaceElement(list, q("_N_list"));
    bindTouchEvent("_N_Canvas_VIP", {this, [] { GameDispatcher::sendNotify(MGUIEvent::getUIEvent(PopKey::VIP)); }});
}

void TLView::listen(Listening& on) {
    on.notification(WelfareEvent::WELFARE_TILI_CHANGE, {this, &TLView::updateView});
    on.notification(MGEvents::EVENT_VIP_CHANGE, {this, &TLView::updateView});
}

void TLView::onActive() {
    updateView();
}

void TLView::askServer() {
    WelfareRequest::getInstance().requestTiLIInfo();
}

void TLView::updateView() {
    const WelfareManager& welfare = WelfareManager::getInstance();
    // Milliseconds become seconds here. At 13:30 local time the hour is 13, which without a
    // waiting gift gives the evening text.
    const int hour = TimeUtil::localDate(static_cast<double>(EventLoop::getInstance().wallTime()) / 1000).hour;
    setText("_N_Label_time", LanguageConfig::Get(giftRules::timeText(welfare.hasStaminaGift(), hour)));
    list->setItems(giftRules::ownLevelFirst(welfare.getTLCfg(), VipManager::getInstance().vipLev()), &TLCfg::lv);
}
