/*
 * Sends the races' requests for rankings and prizes, ties four pages to their keys, and hands
 * incoming rankings to YLCallActivityManager, which stores them and tells the pages.
 */
#include "summon/race/YLCallActivityCtrl.h"

#include "core/display/PopKey.h"
#include "net/CustomSocket.h"
#include "summon/race/YLCallActivityManager.h"
#include "summon/race/YLCallActivityView.h"
#include "summon/race/YLCallRankView.h"

#include <algorithm>

using namespace PopKey;

namespace {

void onRanking(const SCMD1306& record) {
    // Command 1306 also brings the diamond rankings; they are left out here so that they do not
    // enter the races' lists.
    if (std::ranges::count(SCMD1306::diamondTypes, record.a_type.value) == 0)
        YLCallActivityManager::getInstance().setRankList(record);
}

} // namespace

YLCallActivityCtrl::YLCallActivityCtrl()
    : prizes(YL_CALL_ACTIVITY_LIST), purpleCards(YL_CALL_ACTIVITY_PURPLE_CARD_RANK),
      summons(YL_CALL_ACTIVITY_TIMES_RANK), stars(YL_CALL_ACTIVITY_STAR_NUMS_RANK) {
    _Socket.addCmdListener(1306, &onRanking);
}

void YLCallActivityCtrl::reqRank(int rankType) {
    sendAnyway(1306, CCMD1306{rankType});
}

void YLCallActivityCtrl::reqReward(int rankType) {
    send(1310, CCMD1310{rankType});
}
