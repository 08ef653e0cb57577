// What a result shows, and what its fight type does when it is left.
#pragma once

#include "engine/loop/Clock.h"
#include "net/records/run.h"

#include <optional>

struct FightRule {
    int fightType = 0;
    bool reopensCopies = false;
    bool advisesAfterLoss = false;
    bool hasScore = false;
    Millis closesAfter = 0; // by itself; 0: never
    void (*onLeaving)() = nullptr;
};

namespace resultRules {

constexpr int listedLevelUps = 6;

const FightRule& ruleOf(const SCMD2003& result);

std::vector<IdAndCount> heroesOf(const SCMD2003& result);
std::vector<IdAndCount> goodsOf(const SCMD2003& result); // gold and crystal last; without the score
std::optional<int> scoreOf(const SCMD2003& result);

double barWidth(std::uint32_t experience, std::uint32_t needed); // 0 hides the bar
int rewardsTop(std::size_t levelUps);

} // namespace resultRules
