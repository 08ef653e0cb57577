// Which heroes may be decomposed, and the lists that offer them.
#pragma once

#include "heroes/roster/MercBaseInfo.h"

#include <string>
#include <vector>

namespace decomposeRules {

enum class Filter { all = 1, highStars, lowStars, specialCards };

bool isEligible(const MercBaseInfo& hero); // whether it is locked or not
bool mayBeSelected(const MercBaseInfo& hero);
bool isTakenBySelectAll(const MercBaseInfo& hero);
bool isPrecious(const MercBaseInfo& hero); // the player is asked first

std::string verdict(const MercBaseInfo& hero); // what it gives, or why it gives nothing

std::vector<MercBaseInfo> heroesOnScreen(Filter filter);
std::vector<MercBaseInfo> heroesInBag(); // without the experience cards

} // namespace decomposeRules
