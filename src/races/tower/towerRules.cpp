/*
 * Compares a player's record on a floor with the floor's goals, giving the stars in a fixed order
 * on which the windows' numbered controls and texts rely.
 */
#include "races/tower/towerRules.h"

#include <algorithm>

std::array<towerRules::Star, 4> towerRules::starsOf(const SCMD5300Info& record, const SignTowerVo& floor) {
    const int clears = record.b_hasPassTimes.value;
    // A floor without a clear earns none of these: a best time of 0 would otherwise meet a goal of
    // 60 seconds.
    const auto atMost = [clears](int best, int goal) { return Star{clears > 0 && best <= goal, best, goal}; };
    // The clears shown stop at the goal: 5 clears with a goal of 3 read as 3 of 3.
    return {Star{clears >= floor.copyId, std::min(clears, floor.copyId), floor.copyId},
            atMost(record.c_minPassSec.value, floor.rangeTime), atMost(record.d_minPassRound.value, floor.rangeRound),
            atMost(record.e_minDeadTimes.value, floor.deadTimes)};
}
