// The orders of hero lists. A comparator gives -1 when its first hero goes first, else 1; `sorted` is stable.
// The four "normal" orders put lent heroes last.
#pragma once

#include "heroes/roster/MercBaseInfo.h"

#include <vector>

namespace YLSortHelper {

using Comparator = int(const MercBaseInfo& first, const MercBaseInfo& second);

Comparator NormalSort;               // the battle team, the mates, then as the next
Comparator NormalSort2;              // from the strongest down
Comparator NormalSortSJXS;           // food: experience cards, then from the weakest up
Comparator NormalSortTPSub;          // from the weakest up, breakthrough materials last
Comparator sortLv, sortStar;         // the highest first
Comparator sortLvDown, sortStarDown; // the lowest first
Comparator sortDecompose;

std::vector<MercBaseInfo> sorted(std::vector<MercBaseInfo> heroes, Comparator* order = NormalSort);

} // namespace YLSortHelper
