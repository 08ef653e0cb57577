// The heroes that a mode of `YLSelectManager` offers.
// The caller keeps the list; heroes that the table doesn't know are left out.
#pragma once

#include "heroes/roster/MercBaseInfo.h"

#include <vector>

namespace YLFilterHelper {

// The flags keep, in turn: the line-up, the player's own hero, material cards, breakthrough materials.
std::vector<MercBaseInfo> getMercs(int mode, bool hasBattle, bool hasMain, bool has0, bool hasSuper);

} // namespace YLFilterHelper
