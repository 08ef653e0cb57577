// A diamond ranking in the words in which it is shown.
#pragma once

#include "summon/race/rankRules.h"

namespace diamondLines {

constexpr int overText = 1826; // in place of the time left

struct Ranking {
    std::vector<RankLine> lines; // ten at least
    RankLine own;
};

// The last row leaves the list if it is the player's and has a place.
Ranking rankingOf(List<SCMD1306Node> rows);

} // namespace diamondLines
