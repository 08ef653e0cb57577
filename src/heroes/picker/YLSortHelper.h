// The usual order of hero lists: the battle team, the mates, then the others from the strongest down.
// Heroes that are lent come after all the rest.
#pragma once

#include "heroes/roster/MercBaseInfo.h"

#include <vector>

namespace YLSortHelper {

int NormalSort(const MercBaseInfo& first, const MercBaseInfo& second); // -1 when `first` goes first, else 1
std::vector<MercBaseInfo> sorted(std::vector<MercBaseInfo> heroes);

} // namespace YLSortHelper
