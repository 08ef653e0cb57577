/*
 * Runs the ladder's main page: the players to challenge, the records of past challenges, my
 * standing and the wait before the next challenge. Lists and standing are redrawn on the manager's
 * events, but the wait is read on every frame, since it runs down without any message. Drawing the
 * records also marks them as seen, which resets the count behind the tab's badge.
 */
#include "pvp/arena/ArenaView.h"

#include "core/tables/EntryMgr.h"
#include "core/tables/LanguageConfig.h"
#include "pvp/arena/ArenaCtl.h"
#include "pvp/arena/ArenaManager.h"
#include "pvp/arena/arenaRules.h"
#include "pvp/arena/arenaTexts.h"
#include "ui/view/setTexts.h"

#include <cmath>

namespace {

constexpr int ruleText = 1840, coolDownText = 1772;
constexpr GridArgs targetGrid{.row = 1, .col = 4, .rowSide = 330, .colSide = 144};
constexpr QVLayout recordRows{.ItemWidth = 542, .ItemHeight = 26, .PageSize = 4, .RowSpace = 0};

} // namespace

void ArenaView::init() {
    ContentView::init();
    setBtnStyle(ContentBtnType::BTN_RETURN);
    setUiRPath("arena/arena_main.ui");
}

void ArenaView::onInitView() {
    targets = make<ArenaHeadList>(ListSetup{.grid = targetGrid, .isShowScrollBar = false}, q("_list_headitem"));
    // `showTargets` gives at most as many players as the grid has columns, so there is nothing to
    // scroll to.
    targets->scrollHelp().isLock = true;
    records = make<ArenaRecordList>(recordRows);
    // `showRecords` decides itself whether to move, so filling the list must leave its position
    // alone.
    records->IsResetScrollPos = false;
    replaceElement(records, q("_N_resultlist"));
    bindTouchEvent("_N_btn_cd", {&ArenaCtl::getInstance(), &ArenaCtl::offerToClearCD});
}

void ArenaView::listen(Listening& on) {
    using namespace ArenaEvent;
    ArenaManager& arena = ArenaManager::getInstance();
    on.event(arena, ARENA_CHALLENGE_LIST_UPDATE, {this, &ArenaView::showTargets});
    on.event(arena, ARENA_RECORD_LIST_UPDATE, {this, &ArenaView::showRecords});
    for (const auto change :
         {ARENA_STANDING_UPDATE, ARENA_PERSON_RANK_UPDATE, ARENA_SERVER_RANK_UPDATE, ARENA_BEEN_SUPPORT_NUMS_UPDATE})
        on.event(arena, change, {this, &ArenaView::showStanding});
    on.frame({this, &ArenaView::showCoolDown});
    on.every(ArenaCtl::refreshInterval, {&ArenaCtl::getInstance(), &ArenaCtl::reqChallengeList});
    rewardClock.run(t("_N_label_time"), on);
}

void ArenaView::onActive() {
    ContentView::onActive();
    showStanding();
    showTargets();
    showRecords();
    // The newest records are at the bottom, and a freshly opened page starts there wherever it was
    // left.
    records->MoveToBottom();
    showCoolDown();
}

void ArenaView::askServer() {
    // Until the answer comes, an empty list doesn't prove that there are no records; `showRecords`
    // decides about the note again then.
    hide("noRecords");
    ArenaCtl::getInstance().reqChallengeList();
    ArenaCtl::getInstance().reqRecordList();
}

void ArenaView::showStanding() {
    const std::optional<SCMD5100>& mine = ArenaManager::getInstance().baseInfo();
    if (!mine)
        return;
    const double supports = mine->f_been_supported_nums.value;
    const int perBonus = EntryMgr::getInstance().getSysInt(arenaRules::supportLimitValue);
    // Only full steps count: 25 supports at 10 a step give floor(2.5), so 2. A step of zero gives
    // no bonus, which avoids dividing by it.
    const double bonus = perBonus != 0 ? std::floor(supports / perBonus) : 0;
    setTexts(*this, {{"_N_label_selfrank", mine->a_rank.toString()},
                     {"_N_label_serverrank", mine->b_rankServer.toString()},
                     {"_N_label_desrule", LanguageConfig::substitute(ruleText, supports, bonus)}});
}

void ArenaView::showTargets() {
    std::vector<SCMD5101Node> best = ArenaManager::getInstance().challengeList();
    // The targets are sorted by rank, so cutting off the end keeps the best placed. `min` stops
    // `resize` from adding blank players when fewer than four have come.
    best.resize(std::min<std::size_t>(best.size(), targetGrid.col));
    targets->data().update(best);
}

void ArenaView::showRecords() {
    ArenaManager& arena = ArenaManager::getInstance();
    // Records that arrive while the page shows are first counted by `applyReports`; its event then
    // leads here, and the count goes back to zero.
    arena.setNewReportNum(0);
    setShown("noRecords", arena.reportList().empty());
    // This has to be asked before the list is filled, because new rows at the end would leave the
    // old position short of the bottom. Someone reading older records is not pulled away from
    // them.
    const bool followsTheNewest = records->IsAtBottom();
    records->setItems(arena.reportList());
    if (followsTheNewest)
        records->MoveToBottom();
}

void ArenaView::showCoolDown() {
    // The wait goes on below zero once it is over. Held at 0, it compares equal from then on, so
    // the labels are touched only when the shown second changes and not on every frame.
    const int seconds = std::max(0, ArenaManager::getInstance().coolDownLeft());
    if (std::exchange(shownCoolDown, seconds) == seconds)
        return;
    setShown("_N_label_cd", seconds > 0);
    setShown("_N_btn_cd", seconds > 0);
    setText("_N_label_cd", LanguageConfig::Get(coolDownText) + arenaTexts::timeLeft(seconds));
}
