// The day's missions with their progress, the points that they have earned, and the bags that the points unlock.
#pragma once

#include "net/records/dailyRewards.h"
#include "ui/mvc/ForRole.h"
#include "ui/mvc/MGManager.h"
#include "welfare/activeness/ActiveRewardContentCfg.h"

#include <map>
#include <optional>

class ActiveRewardMgr : public Model<ActiveRewardMgr> {
public:
    static constexpr std::string_view CHANGE = "active_reward_change"; // a notification: progress or bags have come

    std::vector<ActiveRewardContentCfg> getActivities() const; // those that this build lists, the unfinished first
    int getActiveCount() const;                                // their points

    const std::optional<List<SCMD602Info>>& rewardBgInfos() const { return bags; }
    bool canClaim(const SCMD602Info& bag) const;
    int getActiveCanGetNum() const;
    bool isAllRewardGet() const; // false without bags from the server

    void updateProgress(const List<SCMD601Info>& progress);
    void updateBagstatus(const List<SCMD602Info>& received); // the first list stays; later ones only change states

private:
    struct Missions : std::map<int, ActiveRewardContentCfg> { // by id
        Missions();                                           // the table's rows, without any progress
    };

    ForRole<Missions> _dic;
    ForRole<std::optional<List<SCMD602Info>>> bags;
};
