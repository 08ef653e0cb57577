/*
 * Waits for the server's reward signal and shows the reward row for the player's exact level. The
 * signal can arrive before the level rise does; then a timer keeps it pending, and the upgrade
 * event finishes the job.
 */
#include "welfare/levelReward/LevelRewardController.h"

#include "core/config/AccountInfo.h"
#include "core/notify/GameDispatcher.h"
#include "core/notify/notifications.h"
#include "net/CustomSocket.h"
#include "net/records/notices.h"
#include "tips/News.h"
#include "welfare/levelReward/LevelRewardManager.h"
#include "welfare/levelReward/LevelRewardView.h"

LevelRewardController::LevelRewardController() {
    GameDispatcher::addNotify(MGEvents::Event_Role_Upgrade,
                              {this, [this](const Event& rise) {
                                   // Only a rise that follows an unanswered signal shows a reward;
                                   // the stop makes one signal serve one rise.
                                   if (early.running())
                                       tellRewardOf(rise.data.get<RoleUpgrade>().newLevel);
                                   early.stop();
                               }});
    _Socket.addCmdListener(9002, {this, &LevelRewardController::onError});
}

void LevelRewardController::onError(const SCMD9002& error) {
    constexpr Millis longestWait = 5000;
    if (error.a_ErrCode.value == rewardSignal && !tellRewardOf(AccountInfo::level))
        early.start(longestWait, {});
}

bool LevelRewardController::tellRewardOf(int level) {
    const LevelRewardVo* reward = LevelRewardManager::getInstance().getLevelRewardVo(level);
    // The lookup also returns a higher row: with rows at 10 and 15, level 12 yields 15, which is
    // refused here.
    if (!reward || reward->level != level)
        return false;
    News::getInstance().tell({this, [this, told = *reward] { window->showReward(told); }}, &*window);
    return true;
}
