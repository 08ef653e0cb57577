// What the inheritance between the two chosen heroes offers, brings and costs.
#pragma once

#include "core/color/colorMarkup.h"
#include "growth/GrowthOrder.h"
#include "growth/inheritance/InheritancePrices.h"

#include <array>

struct InheritancePlan {
    TextSegment hint;                 // what is wrong with the choice; else empty
    std::vector<MercBaseInfo> heroes; // heir and giver, once they make a pair

    std::array<TextSegment, InheritedPart::count> offers; // empty where the pair has nothing to pass
    InheritedParts parts;                                 // offered and ticked
    std::vector<TextSegment> heirLine, giverLine;         // what becomes of them when the level passes

    int total = 0, owned = 0; // cost items
    int autoCost = 0;         // diamonds for those that are missing
    bool isCostMax = false;   // the battle team would pass its cost cap
    bool isExpMax = false;    // the heir can't take all the experience
};

namespace inheritanceRules {

std::vector<MercBaseInfo> candidates(); // of both rows
InheritancePlan plan(InheritedParts ticked);
GrowthOrder order(const InheritancePlan& plan, bool autoBuy);

} // namespace inheritanceRules
