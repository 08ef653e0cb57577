/*
 * Draws the boss trial's page from BossProxy and asks the server for fresh state through
 * BossControler. The page keeps no trial data of its own: notifications lead to handlers that read
 * the proxy again. A change of the list redraws both the bosses and the tries, while a change of
 * the counters redraws the tries alone. The button for lent heroes takes its count from
 * GuildManager in the same way.
 */
#include "stages/trial/BossView.h"

#include "core/tables/LanguageConfig.h"
#include "guild/GuildController.h"
#include "guild/GuildManager.h"
#include "stages/trial/BossControler.h"
#include "stages/trial/BossProxy.h"
#include "tips/warn.h"

namespace {

constexpr int freeText = 785, afterFreeText = 786, priceText = 787, todayText = 788, usedUpText = 789;
constexpr int noGuildText = 790, lentHeroesText = 1008, trialEnergyText = 1303;
constexpr QVLayout trialRows{.ItemWidth = 595, .ItemHeight = 116, .PageSize = 4, .RowSpace = 5, .ColSpace = 0};

void openLentHeroes() {
    if (GuildManager::getInstance().hasGuild())
        GuildController::getInstance().openCKYB();
    else
        warn(noGuildText);
}

} // namespace

void BossView::init() {
    ContentView::init();
    setBtnStyle(ContentBtnType::BTN_RETURN);
    loadClass({BossCellRender::LAYOUT}, {this, [this] { setUiRPath("bosstest/bossshilian_item.ui"); }});
}

void BossView::onInitView() {
    setText("_N_label_xhtl", LanguageConfig::Get(trialEnergyText));
    // The guild is checked at the tap and not when the page is built, so joining or leaving one
    // takes effect at once.
    bindTouchEvent("_N_btn_ckyb", {this, [] { openLentHeroes(); }});
    list = make<BossList>(trialRows);
    replaceElement(list, q("_N_gridlist_boss_1"));
    list->onSelect({this, [](const BossConstVo* boss) { BossControler::getInstance().showDrops(boss->drops()); }});
}

void BossView::listen(Listening& on) {
    on.notification(BossTestMessage::bossTestUpdateList, {this, &BossView::onUpdateList});
    on.notification(BossTestMessage::addBossTest, {this, &BossView::onUpdateList});
    on.notification(BossTestMessage::bossTestWarInfoUpdate, {this, &BossView::onWarInfoUpdate});
    on.notification(GuildEvent::GUILD_HELP_INFO_CHANGE, {this, &BossView::updateYBNum});
}

// Draws what the proxies hold now, so the page has content without waiting for a notification.
void BossView::onActive() {
    ContentView::onActive();
    onUpdateList();
    updateYBNum();
}

// The label for an empty list is hidden while the requests are out, so that the page doesn't claim
// there are no bosses before the answer. onUpdateList decides on it again.
void BossView::askServer() {
    hide("_N_label_none");
    BossControler::getInstance().toGetHasPassBossTest();
    BossControler::getInstance().updateBossList();
}

void BossView::onUpdateList() {
    onWarInfoUpdate();
    const std::vector<const BossConstVo*> bosses = BossProxy::getInstance().openBosses();
    list->setItems(bosses);
    setShown("_N_label_none", bosses.empty());
}

void BossView::onWarInfoUpdate() {
    const TrialTries& tries = BossProxy::getInstance().tries();
    // Three cases exclude each other. With freeTimes 2 the try is free; with freeTimes 0, times 3
    // and totalTimes 5 it has a price; with times 5 of 5 the tries are used up. A totalTimes of -1
    // sets no limit, so without free tries there is a price.
    const bool isFree = tries.freeTimes > 0, hasPrice = !isFree && !tries.areUsedUp();
    for (const char* part : {"_N_canvas_zs", "_N_canvas_sj", "_N_label_fh", "_N_label_price"})
        setShown(part, hasPrice);
    // One label serves two cases: the number of free tries, or the words that none are left. It
    // gives way only to the price.
    setShown("_N_label_free_times", !hasPrice);
    setText("_N_label_jrhf", LanguageConfig::Get(isFree ? freeText : hasPrice ? priceText : todayText));
    setText("_N_label_free_times", isFree ? std::to_string(tries.freeTimes) + LanguageConfig::Get(afterFreeText)
                                          : LanguageConfig::Get(usedUpText));
    setText("_N_label_price", std::to_string(tries.consume));
    setText("_N_label_tili", std::to_string(tries.tiLi));
}

// With three lent heroes the caption gets "(3)" after it; with none it stands alone, without a
// "(0)".
void BossView::updateYBNum() {
    const std::size_t lent = GuildManager::getInstance().bHelpList().size();
    const std::string& caption = LanguageConfig::Get(lentHeroesText);
    setText("_N_btn_ckyb", lent > 0 ? LanguageConfig::phrase("{0}({1})", caption, lent) : caption);
}
