// Which rows of the combo table a line-up has earned.
#pragma once

#include "heroes/roster/heroRows.h"

// `bestStars` has an entry for each identity in the line-up: the best grade at which the player owns it.
// A row is active when all its members stand there and the weakest of them has exactly its grade.
std::vector<const MercComboVo*> activeCombos(const std::vector<MercComboVo>& rows, const std::map<int, int>& bestStars);
