// Which gems a hero may wear, and which the one-key fill gives it. Gems are named by their table ids.
#pragma once

#include "emblems/gems/gemRows.h"
#include "items/bag/ItemBase.h"

struct MercBaseInfo;

namespace gemRules {

constexpr int holeCount = 6, mostOfAKind = 2;

struct Holes {
    int open = 0;
    std::vector<int> gems{}; // in the order of the holes
};
Holes holesOf(const MercBaseInfo* hero); // none is open without a hero

int wearRefusal(const Holes& holes, int gem); // the number of the tip, or 0

// The highest first, then by the career's order of kinds, and one from each stack.
std::vector<int> oneKeyFill(Holes holes, const GemTypeCfg& liking, ItemList stacks);

} // namespace gemRules
