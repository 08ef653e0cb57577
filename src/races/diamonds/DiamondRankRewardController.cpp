/*
 * Opens the prize page and the ranking page of the diamond activities, and carries rankings from
 * the server to the latter. The interface events of each activity lead to `openRewards` or
 * `openRanking`. The ranking page asks through `requestRanking`, and the reply comes back to it
 * through one of two listeners. Nothing is stored on the way: a reply that finds no page is
 * dropped.
 */
#include "races/diamonds/DiamondRankRewardController.h"

#include "core/notify/GameDispatcher.h"
#include "core/notify/notifications.h"
#include "net/CustomSocket.h"
#include "pages/diamondActivities.h"
#include "races/diamonds/DiamondRankRewardManager.h"
#include "races/diamonds/DiamondRankRewardView.h"
#include "races/diamonds/DiamondRankView.h"

#include <algorithm>

namespace {

// Picks one column of the activity table, so that both pages can be given their keys by the same
// code.
std::vector<int> keysIn(int DiamondActivity::*column) {
    std::vector<int> keys;
    for (const DiamondActivity& activity : diamondActivities)
        keys.push_back(activity.*column);
    return keys;
}

bool isOwnServerType(int rankType) {
    return std::ranges::count(SCMD1306::diamondTypes, rankType) > 0;
}

} // namespace

DiamondRankRewardController::DiamondRankRewardController()
    : rewardPage(keysIn(&DiamondActivity::rewardKey), {.answersTab = false}),
      rankPage(keysIn(&DiamondActivity::rankKey), {.answersTab = false}) {
    for (const DiamondActivity& activity : diamondActivities) {
        GameDispatcher::addNotify(MGUIEvent::getUIEvent(activity.rewardKey),
                                  {this, [this, activity] { openRewards(activity); }});
        GameDispatcher::addNotify(MGUIEvent::getUIEvent(activity.rankKey),
                                  {this, [this, activity] { openRanking(activity); }});
    }
    _Socket.addCmdListener(1306, {this, &DiamondRankRewardController::onRanking});
    _Socket.addCmdListener(1311, {this, &DiamondRankRewardController::onCrossServerRanking});
}

// The type alone chooses the command: those in `diamondTypes` go by 1306, the others by 1311.
void DiamondRankRewardController::requestRanking(int rankType) {
    if (isOwnServerType(rankType))
        sendAnyway(1306, CCMD1306{rankType});
    else
        sendAnyway(1311, CCMD1311{rankType});
}

// The activity must be set before the page is shown, since the page reads it to find its prizes
// and its time. `openRanking` leaves it as it is.
void DiamondRankRewardController::openRewards(const DiamondActivity& activity) {
    DiamondRankRewardManager::getInstance().currentSelectActivityId = activity.id;
    rewardPage.show(activity.rewardKey);
}

void DiamondRankRewardController::openRanking(const DiamondActivity& activity) {
    // This must come before `show`: it gives the page the type to ask for and drops the ranking of
    // the type shown before.
    rankPage.take().awaitRanking(activity.rankType);
    rankPage.show(activity.rankKey);
}

void DiamondRankRewardController::onRanking(const SCMD1306& reply) {
    // Replies to 1306 with a type outside `diamondTypes` are passed over here; the page itself
    // then compares the type with the one it awaits.
    if (DiamondRankView* page = rankPage.get(); page && isOwnServerType(reply.a_type.value))
        page->updateInfo(reply.c_rankList, reply.a_type.value);
}

void DiamondRankRewardController::onCrossServerRanking(const SCMD1311& reply) {
    if (DiamondRankView* page = rankPage.get())
        page->updateInfo(reply.c_rankList, reply.a_type.value);
}
