#include "welfare/levelReward/LevelRewardController.h"

#include "core/config/AccountInfo.h"
#include "net/CustomSocket.h"
#include "net/records/notices.h"
#include "tips/News.h"
#include "welfare/levelReward/LevelRewardManager.h"
#include "welfare/levelReward/LevelRewardView.h"

LevelRewardController::LevelRewardController() {
    _Socket.addCmdListener(9002, {this, &LevelRewardController::onError});
}

void LevelRewardController::onError(const SCMD9002& error) {
    if (error.a_ErrCode.value != rewardSignal)
        return;
    const LevelRewardVo* reward = LevelRewardManager::getInstance().getLevelRewardVo(AccountInfo::level);
    if (reward && reward->level == AccountInfo::level)
        News::getInstance().tell({this, [this, told = *reward] { window->showReward(told); }}, &*window);
}
