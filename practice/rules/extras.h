// The extra attributes of a single piece of gear or a treasure.
#pragma once

#include "practice/rules/heroes.h"

#include <set>

class Dice;
struct SCMDItemBase;

namespace extras {

// As many as its quality grants. Every one that is not kept becomes another, and no type comes twice.
void roll(Dice& dice, SCMDItemBase& item, const std::set<int>& keptTypes = {});

void addTo(heroes::Bonus& bonus, const SCMDItemBase& item); // its wearer's

} // namespace extras
