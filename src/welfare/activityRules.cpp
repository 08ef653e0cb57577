/*
 * Answers questions about groups of activities from the registry, by two measures: a ranking race
 * needs only an end that is still ahead, while a promotion or diamond ranking must also have
 * begun.
 */
#include "welfare/activityRules.h"

#include "core/time/TimeMgr.h"
#include "pages/diamondActivities.h"
#include "pages/raceTabs.h"
#include "welfare/WelfareManager.h"

#include <algorithm>

namespace {

constexpr int rechargePromotion = 33, spendingPromotion = 34;

bool isRunning(int activityId) {
    return WelfareManager::getInstance().activityIsBegin(activityId);
}

} // namespace

double activityRules::getEndTimestampById(int activityId) {
    const WelfareNoticeVo* entry = WelfareManager::getInstance().getHDByType(activityId);
    return entry ? entry->endTime : 0;
}

bool activityRules::isActivityOpenById(int activityId) {
    const WelfareNoticeVo* entry = WelfareManager::getInstance().getHDByType(activityId);
    // An entry without an end, stored as 0, is not open here, although `getHDOpenType` lists it.
    return entry && entry->endTime > TimeMgr::getInstance().serverTimeSec();
}

bool activityRules::isHasChongBangActivity() {
    return std::ranges::any_of(raceTabs, isActivityOpenById, &RaceTab::activityId);
}

bool activityRules::isHasDiamondActivity() {
    return isRunning(rechargePromotion) || isRunning(spendingPromotion) ||
           std::ranges::any_of(diamondActivities, isRunning, &DiamondActivity::id);
}
