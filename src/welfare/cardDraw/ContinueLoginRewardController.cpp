/*
 * Takes the server's answers on the card draw, stores them in the manager and tells the window by
 * notification. The state and the result of a draw are separate messages and may come in either
 * order. The window opens on its interface event and reads everything from the manager.
 */
#include "welfare/cardDraw/ContinueLoginRewardController.h"

#include "core/display/PopKey.h"
#include "core/notify/GameDispatcher.h"
#include "core/notify/notifications.h"
#include "net/CustomSocket.h"
#include "net/records/notices.h"
#include "tips/warn.h"
#include "welfare/WelfareManager.h"
#include "welfare/cardDraw/ContinueLoginRewardManager.h"
#include "welfare/cardDraw/ContinueLoginRewardView.h"

namespace {

constexpr int allTakenText = 1615;

void onState(const SCMD3902& state) {
    // Stored before the notifications, because their listeners read it from the manager.
    ContinueLoginRewardManager::getInstance().loginRewardInfo = state;
    GameDispatcher::sendNotify(LoginRewardEvent::LOGINI_REARD_INFO_CHANGE);
    GameDispatcher::sendNotify(WelfareEvent::WELFARE_GG_CHANGE);
    WelfareManager::getInstance().refreshHDTips();
}

// It is revealed with the state that lists it, which may have come already.
void onResult(const SCMD3903& result) {
    ContinueLoginRewardManager& draw = ContinueLoginRewardManager::getInstance();
    draw.selectRewardId = result.a_rewardId.value;
    draw.isnowGet = true;
    // If the state came first, it lists the reward already and the notification goes out now. If
    // the result came first, nothing is sent: the flag waits in the manager, and onState's
    // notification leads to the reveal.
    if (draw.isHasGetReward(draw.selectRewardId))
        GameDispatcher::sendNotify(LoginRewardEvent::LOGINI_REARD_INFO_CHANGE);
}

void onError(const SCMD9002& error) {
    // Command 9002 can carry other codes as well; those are passed over here.
    if (error.a_ErrCode.value == SCMD3903::ERROR_NO_DRAWS)
        warn(ContinueLoginRewardController::noDrawsText);
    else if (error.a_ErrCode.value == SCMD3903::ERROR_ALL_TAKEN)
        warn(allTakenText);
}

} // namespace

ContinueLoginRewardController::ContinueLoginRewardController() {
    GameDispatcher::addNotify(MGUIEvent::getUIEvent(PopKey::UI_WELFARE_ZF),
                              {this, &ContinueLoginRewardController::showLoginRewardView});
    _Socket.addCmdListener(3902, &onState);
    _Socket.addCmdListener(3903, &onResult);
    _Socket.addCmdListener(9002, &onError);
}

void ContinueLoginRewardController::showLoginRewardView() {
    window.open();
}
