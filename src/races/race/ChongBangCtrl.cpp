/*
 * Keeps the race's configuration, the progress of the chosen tab and the number of prizes to
 * claim, and redraws the page when the first two change. The replies 4600 and 4602 both end in
 * `onProgress`, so a claimed prize updates its row in the same way as a full list. The page
 * fetches its rows through `currentRows`, which joins configuration and progress.
 */
#include "races/race/ChongBangCtrl.h"

#include "core/notify/GameDispatcher.h"
#include "core/notify/notifications.h"
#include "login/session/whenLoggedOut.h"
#include "net/CustomSocket.h"
#include "races/race/ChongBangView.h"
#include "welfare/activityRules.h"

namespace {

std::vector<int> tabKeys() {
    std::vector<int> keys;
    for (const RaceTab& tab : raceTabs)
        keys.push_back(tab.key);
    return keys;
}

} // namespace

ChongBangCtrl::ChongBangCtrl() : page(tabKeys(), {.answersTab = false}) {
    // `each` refers to an element of `raceTabs` itself, so the captured reference and the pointer
    // in `tab` stay valid after the loop.
    for (const RaceTab& each : raceTabs)
        GameDispatcher::addNotify(MGUIEvent::getUIEvent(each.key), {this, [this, &each] { openTab(each); }});
    _Socket.addCmdListener(4600, {this, [this](const SCMD4600& reply) { onProgress(reply.b_list); }});
    _Socket.addCmdListener(4601, {this, &ChongBangCtrl::onPrizeCount});
    _Socket.addCmdListener(4602, {this, [this](const SCMD4602& reply) { onProgress({reply}); }});
    _Socket.addCmdListener(4603, {this, &ChongBangCtrl::onConfiguration});
    whenLoggedOut({this, &ChongBangCtrl::disposeWhenLogout});
}

// The order of `raceTabs` decides when several races are open.
int ChongBangCtrl::getDefaultPopKey() {
    for (const RaceTab& each : raceTabs)
        if (activityRules::isActivityOpenById(each.activityId))
            return each.key;
    return 0;
}

void ChongBangCtrl::requestProgress() {
    // Tabs that only lead to the rankings have no progress to ask for.
    if (tab->rows != RaceTab::Rows::leadToRanks)
        send(4600, CCMD4600{tab->biaoQianId});
}

// The tab must change and the old progress go before the page is redrawn, since `currentRows`
// reads both. The redraw matters when the page is already open on another tab.
void ChongBangCtrl::openTab(const RaceTab& chosen) {
    tab = &chosen;
    progress.clear();
    refreshPage();
    page.show(chosen.key);
}

std::vector<ChongBangVo> ChongBangCtrl::currentRows() const {
    // Before the configuration comes, the rows are built from an empty one; `areRowsKnown` tells
    // the two cases apart.
    return raceRules::rowsOf(*tab, configuration.value_or(SCMD4603()), progress);
}

void ChongBangCtrl::onConfiguration(const SCMD4603& reply) {
    configuration = reply;
    refreshPage();
}

void ChongBangCtrl::onProgress(const List<SCMD4602>& news) {
    // News is merged by id: a later entry replaces the earlier one, and rows not mentioned keep
    // theirs.
    for (const SCMD4602& told : news)
        progress[told.a_id.value] = told;
    refreshPage();
}

void ChongBangCtrl::onPrizeCount(const SCMD4601& reply) {
    // The number is stored before the notification, so listeners read the new one.
    PrizedNum = reply.a_prizedNum.value;
    GameDispatcher::sendNotify(PRIZED_NUM_CHANGE);
}

void ChongBangCtrl::refreshPage() {
    if (ChongBangView* open = page.get(); open && open->isActive())
        open->showRows();
}

void ChongBangCtrl::disposeWhenLogout() {
    configuration.reset();
    progress.clear();
    PrizedNum = 0;
}
