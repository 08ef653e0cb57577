// What may be fed to a treasure and what that is worth, what a wash keeps, and the order of the recipes.
// Plain functions over the bag and `TreasureMgr`.
#pragma once

#include "items/bag/ItemManager.h"
#include "treasures/feeding/Meal.h"
#include "treasures/feeding/feedRules.h"

struct TreasureCpCfg;

namespace treasureRules {

constexpr int topLevel = 300;

ItemList feedGrid(); // experience cards, then the cheapest first; empty cells last
std::vector<int> automaticPick();
std::vector<int> feedable(std::vector<int> worldIds); // those of them that are still in the grid

std::int64_t feedValue(const ItemBase& item);
feedRules::Steps stepsOf(const ItemBase& treasure);
feedRules::Forecast forecast(const ItemBase& treasure, const std::vector<int>& food);
Meal meal(int target, const std::vector<int>& food);

bool isLocked(const ItemBase& treasure, const SCMDItemAttri& line);
ItemManager::Lines lockedLines(const ItemBase& treasure);
bool washRisksPreciousLine(const ItemBase& treasure);

std::vector<const TreasureCpCfg*> listedRecipes(); // of which a fragment is owned; complete ones first, then the best

} // namespace treasureRules
