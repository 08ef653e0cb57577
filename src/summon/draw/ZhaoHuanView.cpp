/*
 * Draws the summon page from state that the managers own, and keeps for itself only the full width
 * of the luck bar. onInitView builds the widgets once, onActive fills the rows, the luck, the
 * points and the race entry, and afterwards each notification redraws just its own part. A tap on
 * a row reaches YLStartController only if the roster has room for another hero.
 */
#include "summon/draw/ZhaoHuanView.h"

#include "core/tables/LanguageConfig.h"
#include "heroes/roster/YLCommonEvent.h"
#include "heroes/roster/YLStartController.h"
#include "heroes/roster/YLStartManager.h"
#include "items/economy/EconomyManager.h"
#include "pages/ShowContentEvent.h"
#include "summon/draw/YLZhaoHuanManager.h"
#include "summon/draw/summonRules.h"
#include "summon/race/YLCallActivityEntry.h"
#include "summon/race/YLCallActivityManager.h"
#include "welfare/WelfareEvent.h"

namespace {

constexpr int drawBackground = 90;
constexpr int rosterFullText = 30, exchangeText = 1242;
constexpr QVLayout summonRows{.ItemWidth = 594, .ItemHeight = 125, .PageSize = 3, .RowSpace = 0};

void summon(const MercZhaoHuanCfgVo* kind) {
    if (summonRules::hasRoomOrWarns(rosterFullText))
        YLStartController::getInstance().zhaoHuan(kind);
}

void openPointsShop() {
    ShowContentEvent::send(ContentType::ZH_CHANGE, PopKey::YINGLING_ZH_CHANGE);
}

} // namespace

void ZhaoHuanView::init() {
    ContentView::init();
    setBackgroundKey(drawBackground);
    setBtnStyle(ContentBtnType::BTN_RETURN);
    loadClass({ZhaoHuanItem::LAYOUT, YLCallActivityEntry::LAYOUT},
              {this, [this] { setUiRPath("yingling/zhaohuan/call_main.ui"); }});
}

void ZhaoHuanView::onInitView() {
    list = make<YLZhaoHuanList>(summonRows);
    replaceElement(list, q("_list"));
    list->onSelect(&summon);

    entry = make<YLCallActivityEntry>();
    replaceElement(entry, q("_entry"));

    // The width from the layout stands for 100 percent and has to be read before the bar is set to
    // 0. In the other order each later width would come out as 0.
    fullBarWidth = q("_N_canvas_lucky_green")->width();
    q("_N_canvas_lucky_green")->setWidth(0);
    setText("_N_btn_jf", LanguageConfig::Get(exchangeText));
    bindTouchEvent("_N_btn_jf", &openPointsShop);
}

void ZhaoHuanView::listen(Listening& on) {
    on.notification(YLCommonEvent::MERC_ZHAOHUAN_CHANGE, {this, &ZhaoHuanView::updateList});
    on.notification(WelfareEvent::WELFARE_GG_CHANGE, {this, &ZhaoHuanView::showEntry});
    on.notification(EconomyEvent::ECONOMY_CHANGE, {this, &ZhaoHuanView::showPoints});
    on.event(YLZhaoHuanManager::getInstance(), YLZhaoHuanManager::LUCK_CHANGE, {this, &ZhaoHuanView::UpdateLucky});
}

void ZhaoHuanView::onActive() {
    ContentView::onActive();
    updateList();
    UpdateLucky();
    showPoints();
    showEntry();
}

void ZhaoHuanView::updateList() {
    list->setItems(YLStartManager::getInstance().getZhVoArray(false));
}

void ZhaoHuanView::UpdateLucky() {
    const YLZhaoHuanManager& summons = YLZhaoHuanManager::getInstance();
    const int luck = summons.GetLuckCurr(), fullLuck = summons.GetLuckMax();
    // Without a maximum there is nothing to measure against, so the bar and both labels stay as
    // they are.
    if (fullLuck <= 0)
        return;
    const int percent = summonRules::luckPercent(luck, fullLuck);
    // A luck of 30 out of 200 gives 15 percent, and a bar 240 wide is then drawn 36 wide.
    q("_N_canvas_lucky_green")->setWidth(fullBarWidth * percent / 100);
    setText("_N_label_lucky_rate", std::to_string(percent) + "%");
    setText("_N_label_lucky", summonRules::luckWords(luck, fullLuck));
}

void ZhaoHuanView::showPoints() {
    setText("_N_label_jf", LanguageConfig::phrase("积分：{0}", EconomyManager::getInstance().economy().call_point));
}

void ZhaoHuanView::showEntry() {
    // The end time is -1 while no race is running, which hides the entry. A visible one is
    // activated again, so that its countdown and badge follow the change.
    entry->setVisible(YLCallActivityManager::getAcitivityEndTime() >= 0);
    if (entry->visible())
        entry->onActive();
}
