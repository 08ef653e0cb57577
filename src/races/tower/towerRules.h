// The four stars of a floor: for clearing it, and for doing so in little time, few rounds and with few deaths.
#pragma once

#include "net/records/bossTower.h"
#include "races/tower/SignTowerVo.h"

namespace towerRules {

struct Star {
    bool isEarned;
    int reached, goal;
};

std::array<Star, 4> starsOf(const SCMD5300Info& record, const SignTowerVo& floor);

} // namespace towerRules
