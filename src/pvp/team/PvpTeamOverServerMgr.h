// The state of the player's room in the team battles between servers.
#pragma once

#include "core/config/AccountInfo.h"
#include "ui/mvc/MGManager.h"

#include <vector>

class PvpTeamOverServerMgr : public Model<PvpTeamOverServerMgr> {
public:
    bool isCaptain() const { return !playerIds.empty() && playerIds.front() == AccountInfo::id; }

    std::vector<int> playerIds;
    bool isInFight = false;
    bool isHasReady = false; // the countdown to the next fight ended during a battle
};
