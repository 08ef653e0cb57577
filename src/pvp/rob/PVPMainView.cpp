/*
 * Draws the rob page from what PVPManager holds and asks PVPController for fresh data. The
 * manager's notifications lead back to showOverview, showReports and showWeek, each of which
 * redraws its part in full and copes with data that hasn't arrived. The page's key chooses what is
 * visible: onActive applies it, and the show methods and askServer read it again.
 */
#include "pvp/rob/PVPMainView.h"

#include "battle/run/MinorDispatcher.h"
#include "core/display/PopKey.h"
#include "core/notify/notifications.h"
#include "core/tables/EntryMgr.h"
#include "core/tables/LanguageConfig.h"
#include "heroes/lineup/YLSeeOtherCtrl.h"
#include "pvp/arena/ArenaManager.h"
#include "pvp/arena/arenaRules.h"
#include "pvp/rob/PVPAwardView.h"
#include "pvp/rob/PVPController.h"
#include "pvp/rob/PVPManager.h"
#include "pvp/rob/robRules.h"
#include "ui/view/setTexts.h"

namespace {

constexpr int attemptsText = 374, noAttemptsText = 1290, buyText = 1424, refreshText = 1425, arenaText = 1843;
// Shared by both lists, whose rows have the same size; with the gap, one row starts 119 after the
// one before.
constexpr QVLayout rows{.ItemWidth = 595, .ItemHeight = 116, .PageSize = 4, .RowSpace = 3};

void openLineUp(const SCMD1900Node& target) {
    // A target with an id of 0 or less has no line-up to open, so a tap on it does nothing.
    if (target.a0_accountId > 0)
        YLSeeOtherCtrl::getInstance().seeOtherInfo(target.a0_accountId);
}

std::string arenaLine(const std::optional<SCMD1906>& week) {
    // The line needs both the week's rank and a started arena; without them the empty text clears
    // the label.
    if (!week || !ArenaManager::isStartArena())
        return {};
    const std::string opening = EntryMgr::getInstance().getSysValue(arenaRules::reopensAtValue).value_or("");
    return LanguageConfig::substitute(arenaText, week->a_rank, ArenaManager::getInstance().rankLimit(),
                                      arenaRules::hourAndMinute(opening));
}

} // namespace

void PVPMainView::init() {
    ContentView::init();
    setBtnStyle(ContentBtnType::BTN_RETURN);
    setUiRPath("rob/rob_main.ui");
}

void PVPMainView::onInitView() {
    // Both lists lie in the same container, and onActive makes exactly one of them visible.
    targets = container("lists")->add<PVPRobList>(rows);
    targets->onSelect(openLineUp);
    reports = container("lists")->add<PVPReportList>(rows);
    weeklyReward = add<PVPAwardView>();
    weeklyReward->name = "weeklyReward";

    setText("_N_btn_buy", LanguageConfig::Get(buyText));
    setText("_N_btn_mainBtnRefresh", LanguageConfig::Get(refreshText));
    bindTouchEvent("_N_btn_buy", {&PVPController::getInstance(), &PVPController::offerAttempts});
    bindTouchEvent("_N_btn_mainBtnRefresh",
                   {this, [] { PVPController::getInstance().request(PVPController::NEW_TARGETS); }});
}

void PVPMainView::listen(Listening& on) {
    on.notification(PVPEvent::ROB_INFO_CHANGE, {this, &PVPMainView::showOverview});
    on.notification(PVPEvent::REPORT_LIST_CHANGE, {this, &PVPMainView::showReports});
    on.notification(PVPEvent::WEEK_AWARD_INFO_CHANGE, {this, &PVPMainView::showWeek});
    on.event(ArenaManager::getInstance(), ArenaEvent::ARENA_STANDING_UPDATE, {this, &PVPMainView::showWeek});
    // A change of VIP level, a battle's result and the return from a battle can each make the
    // shown numbers stale. The key is then normally the one last asked for, so askServer requests
    // both the overview and the week.
    on.notification(MGEvents::EVENT_VIP_CHANGE, {this, &PVPMainView::askServer});
    on.notification(PVPEvent::SHOW_PVP_RESULT, {this, &PVPMainView::askServer});
    on.notification(SceneEvent::RUN_LEFT, {this, &PVPMainView::askServer});
}

void PVPMainView::onActive() {
    ContentView::onActive();
    const bool isWeek = key == PopKey::PVP_WEEKAWARD, isTargets = key == PopKey::PVP_ROBMAIN;
    // Opening the defence reports is what marks them as read; with no new one there is nothing to
    // mark.
    if (key == PopKey::PVP_DEFREPORT && PVPManager::getInstance().newDefendReportNum() > 0)
        PVPController::getInstance().markReportsRead();

    setShown("fights", !isWeek);
    setShown("_N_btn_mainBtnRefresh", isTargets);
    // The visibility is set before showReports runs, because that method reads it to decide on the
    // "nothing" notice.
    targets->setVisible(isTargets);
    reports->setVisible(!isTargets);
    showOverview();
    showReports();
    showWeek();
}

void PVPMainView::askServer() {
    // The first call finds 0 and asks for everything, as does a repeated call with the same key.
    // Going from the targets to a report tab asks for nothing, and going to the weekly reward asks
    // for the week alone.
    const int last = std::exchange(askedFor, key);
    const bool changesTab = last != 0 && last != key;
    if (!changesTab)
        PVPController::getInstance().request(PVPController::OVERVIEW);
    if (!changesTab || key == PopKey::PVP_WEEKAWARD)
        PVPController::getInstance().requestWeekAward();
}

void PVPMainView::onDeactive() {
    ContentView::onDeactive();
    // 0 means that nothing has been asked for yet, so the next showing asks for everything again.
    askedFor = 0;
}

void PVPMainView::showOverview() {
    const std::optional<SCMD1900>& overview = PVPManager::getInstance().robInfo();
    // An overview that is still unknown doesn't count as used up, so the buy button stays hidden
    // until the server has told of 0 attempts.
    const bool isUsedUp = overview && overview->a1_freeRobNum.value == 0;
    setText("_N_label_shengyucishu", LanguageConfig::Get(isUsedUp ? noAttemptsText : attemptsText));
    setTexts(*this, {{"_N_label_shengyucishu2", overview ? robRules::attemptsText(*overview) : ""}});
    setShown("_N_label_shengyucishu2", !isUsedUp);
    setShown("_N_btn_buy", isUsedUp);
    targets->setItems(overview.value_or(SCMD1900{}).c_roberList, &SCMD1900Node::a0_accountId);
}

void PVPMainView::showReports() {
    // Every key but that of the attacks selects the defences, also while the list itself is
    // hidden.
    const int type = key == PopKey::PVP_ATKREPORT ? SCMD1904Node::ATTACK : SCMD1904Node::DEFENCE;
    std::vector<SCMD1904Node> listed = PVPManager::getInstance().getReportListByType(type);
    // An empty list is called empty only once the server has sent one. This must stay above the
    // next line, which moves the list away.
    setShown("nothing", reports->visible() && listed.empty() && PVPManager::getInstance().knowsReports);
    reports->setItems(std::move(listed), &SCMD1904Node::a_reportId);
}

void PVPMainView::showWeek() {
    const std::optional<SCMD1906>& week = PVPManager::getInstance().weekAward();
    setTexts(*this, {{"_N_label_kfinfo", arenaLine(week)}});
    // The reward needs its tab and the week's data; when the data comes later, the notification
    // leads back here.
    weeklyReward->setVisible(key == PopKey::PVP_WEEKAWARD && week);
    weeklyReward->updateView();
}
