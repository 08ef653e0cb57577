// Whether the battle team can bear a hero's growth.
#pragma once

#include "core/config/AccountInfo.h"
#include "heroes/lineup/YLChuzhanManager.h"
#include "heroes/roster/YLStartManager.h"

inline bool passesTeamCostCap(int addedCost) {
    return YLStartManager::getInstance().get_now_cost() + addedCost >
           YLChuzhanManager::getInstance().get_cost_by_lv(AccountInfo::level);
}
