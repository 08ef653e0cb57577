#include "welfare/activityRules.h"

#include "core/time/TimeMgr.h"
#include "welfare/WelfareManager.h"

#include <algorithm>

namespace {

constexpr int rankingRaces[] = {43, 74, 75, 76, 77};
constexpr int diamondActivities[] = {33,  34,  86,  87,  88,  89,  90,  96,  97,  98,  99,
                                     100, 101, 102, 103, 104, 105, 106, 107, 108, 109, 110};

} // namespace

bool activityRules::isActivityOpenById(int activityId) {
    const WelfareNoticeVo* entry = WelfareManager::getInstance().getHDByType(activityId);
    return entry && entry->endTime > TimeMgr::getInstance().serverTimeSec();
}

bool activityRules::isHasChongBangActivity() {
    return std::ranges::any_of(rankingRaces, isActivityOpenById);
}

bool activityRules::isHasDiamondActivity() {
    return std::ranges::any_of(diamondActivities,
                               [](int id) { return WelfareManager::getInstance().activityIsBegin(id); });
}
