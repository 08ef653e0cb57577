/*
 * Takes the server's two sign-in messages into `LoginAwardDataMgr` and then announces the change.
 * The data is set first because the screens read it again when the notification reaches them.
 */
#include "welfare/signIn/DailyAwardCtr.h"

#include "core/display/PopKey.h"
#include "core/notify/GameDispatcher.h"
#include "net/CustomSocket.h"
#include "net/records/dailyRewards.h"
#include "welfare/WelfareManager.h"
#include "welfare/signIn/DailyAwardView.h"
#include "welfare/signIn/LoginAwardDataMgr.h"
#include "welfare/signIn/NewDAView.h"

namespace {

void announceSignIn() {
    GameDispatcher::sendNotify(WelfareEvent::WELFARE_DA_CHANGE);
    WelfareManager::getInstance().refreshHDTips();
}

void onCycle(const SCMD3900& cycle) {
    LoginAwardDataMgr::getInstance().setCycle(cycle);
    announceSignIn();
}

void onClaimed(const SCMD3901& record) {
    // With the day passed as its own active day, `day <= activeDay` holds and the state becomes
    // GONE.
    LoginAwardDataMgr::getInstance().setDay(record.a_day.value, record.a_day.value, false);
    announceSignIn();
}

} // namespace

DailyAwardCtr::DailyAwardCtr() : awardView(), page(PopKey::UI_WELFARE_DA) {
    _Socket.addCmdListener(3900, &onCycle);
    _Socket.addCmdListener(3901, &onClaimed);
}
