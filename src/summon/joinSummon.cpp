/*
 * Makes the draw manager the source for both summon interfaces, and has error 4801 mark the orange
 * ranking's prize as taken, which also tells the listeners of the race manager.
 */
#include "summon/joinSummon.h"

#include "login/session/errorReactions.h"
#include "summon/draw/YLZhaoHuanManager.h"
#include "summon/race/YLCallActivityManager.h"

namespace {

void onRewardAlreadyTaken() {
    YLCallActivityManager::getInstance().setHasGetReward(YLCallActivityManager::RANK_TYPE_ORANGE_CARDE, true);
}

} // namespace

void joinSummon() {
    constexpr int rewardAlreadyTaken = 4801;
    errorReactions::set(rewardAlreadyTaken, &onRewardAlreadyTaken);
    YLZhaoHuanManager& summons = YLZhaoHuanManager::getInstance();
    FreeSummonSource::provide(&summons);
    SummonSource::provide(&summons);
}
