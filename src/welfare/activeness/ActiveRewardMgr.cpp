/*
 * Joins the mission table with the progress from the server, and works out from the points which
 * bags can be claimed. One filter, isListed, decides both which missions are shown and whose
 * points count. Points are summed anew at each call, so a change of progress or of the rating
 * state takes effect without any further step.
 */
#include "welfare/activeness/ActiveRewardMgr.h"

#include "core/config/ChannelFolders.h"
#include "core/config/PlatformName.h"
#include "core/tables/optionalTable.h"
#include "engine/base/findIn.h"
#include "welfare/activeness/RatingMgr.h"

#include <algorithm>

namespace {

constexpr int ratingMission = 13, appStoreMission = 14;

// Missions 13 and 14 belong to the App Store build alone, and 13 also drops out once the player
// has rated.
bool isListed(int missionId) {
    if (missionId != ratingMission && missionId != appStoreMission)
        return true;
    if (ChannelFolders::PLATFORM_NAME != PlatformName::PLATFORM_APPSTORE)
        return false;
    return missionId == appStoreMission || !RatingMgr::getInstance().hasCommented;
}

bool isClaimed(const SCMD602Info& bag) {
    return bag.c_bagStatus.value != 0;
}

} // namespace

ActiveRewardMgr::Missions::Missions() {
    for (const ActiveRewardContentCfg& mission :
         readOptionalTable<ActiveRewardContentCfg>({"active_Reward.xml", "item"}))
        (*this)[mission.id] = mission;
}

std::vector<ActiveRewardContentCfg> ActiveRewardMgr::getActivities() const {
    std::vector<ActiveRewardContentCfg> listed;
    for (const auto& [id, mission] : _dic)
        if (isListed(id))
            listed.push_back(mission);
    // Status comes before the sort key: (1, 2), (0, 5), (0, 3) becomes (0, 3), (0, 5), (1, 2).
    // Equal pairs stay in order of id.
    std::ranges::stable_sort(listed, {},
                             [](const auto& mission) { return std::pair(mission.status, mission.sortKey); });
    return listed;
}

int ActiveRewardMgr::getActiveCount() const {
    int points = 0;
    for (const auto& [id, mission] : _dic)
        if (isListed(id))
            points += mission.activePoints;
    return points;
}

bool ActiveRewardMgr::canClaim(const SCMD602Info& bag) const {
    // Reaching the points exactly is enough: 60 points unlock a bag that needs 60.
    return !isClaimed(bag) && bag.a_needPoints.unsignedValue() <= getActiveCount();
}

int ActiveRewardMgr::getActiveCanGetNum() const {
    if (!bags)
        return 0;
    return static_cast<int>(std::ranges::count_if(*bags, [this](const SCMD602Info& bag) { return canClaim(bag); }));
}

bool ActiveRewardMgr::isAllRewardGet() const {
    return bags && std::ranges::all_of(*bags, isClaimed);
}

void ActiveRewardMgr::updateProgress(const List<SCMD601Info>& progress) {
    for (const SCMD601Info& told : progress) {
        // A mission that the table lacks is skipped, as there is no row to hold its progress.
        ActiveRewardContentCfg* mission = findIn(_dic, told.a_missionId.value);
        if (!mission)
            continue;
        mission->activePoints = told.b_activePoints.unsignedValue();
        mission->missionTimes = told.d_missionTimes.unsignedValue();
        mission->hashFinishTimes = told.c_hashFinishTimes.unsignedValue();
        // This must follow the counts, which isDone compares. An untold row has 0 of 0, which
        // isDone accepts, yet its status stays 0.
        mission->status = mission->isDone() ? 1 : 0;
    }
}

void ActiveRewardMgr::updateBagstatus(const List<SCMD602Info>& received) {
    if (!bags) {
        // An empty first list is not kept, since isAllRewardGet would be true for a list without
        // bags.
        if (!received.empty())
            bags = received;
        return;
    }
    // Bags are matched by the points they need. One that is not mentioned keeps its state, and an
    // unknown one is not added.
    for (SCMD602Info& bag : *bags)
        for (const SCMD602Info& told : received)
            if (told.a_needPoints.value == bag.a_needPoints.value)
                bag.c_bagStatus = told.c_bagStatus;
}
