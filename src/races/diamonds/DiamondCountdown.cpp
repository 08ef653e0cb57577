/*
 * Runs the countdown to the end of the ranking whose prizes were opened last.
 */
#include "races/diamonds/DiamondCountdown.h"

#include "core/tables/LanguageConfig.h"
#include "races/diamonds/DiamondRankRewardManager.h"
#include "summon/cards/raceCountdown.h"
#include "welfare/WelfareManager.h"

void DiamondCountdown::restart(const Ref<TextField>& label) {
    constexpr int overText = 1826;
    const int activityId = DiamondRankRewardManager::getInstance().currentSelectActivityId;
    if (activityId == 0)
        return countdown.stop();
    // Without an entry in the registry, `endTime` keeps the value read before, so the countdown
    // can still be started again.
    if (const WelfareNoticeVo* entry = WelfareManager::getInstance().getHDByType(activityId))
        endTime = entry->endTime;
    startRaceCountdown(countdown, label, endTime, LanguageConfig::Get(overText));
}
