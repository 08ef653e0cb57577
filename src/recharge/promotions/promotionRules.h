// What tells the recharge promotion from the spending promotion, and the words of their progress.
#pragma once

#include <string>

struct Promotion {
    int kind, activityId, tab;
    int missingText, unitText, goalStart, goalEnd, allReachedText, levelSuffix, timePrefix;
};

namespace promotionRules {

const Promotion& recharge();
const Promotion& spending();

std::string missingAmount(const Promotion& promotion, int diamonds); // a recharge's as the money that buys them
int mainHeroCareer();

} // namespace promotionRules
