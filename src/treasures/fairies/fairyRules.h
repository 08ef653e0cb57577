// Which fairies a page shows, what they are worth as food, and what a meal makes of one.
// Plain functions over the bag and the tables.
#pragma once

#include "items/bag/ItemBase.h"
#include "treasures/feeding/Meal.h"
#include "treasures/feeding/feedRules.h"

namespace fairyRules {

constexpr std::size_t slotCount = 6;

bool isBagFull();            // of unworn fairies: no more may be hunted
ItemList wornBy(int mercId); // those that have a slot, by rank; nobody wears any for hero 0

struct Food {
    std::vector<int> worldIds;
    std::int64_t exp = 0;
    bool isPrecious = false; // one of a high quality that is no experience fairy
};

Food foodAmong(const std::vector<int>& worldIds); // those that are unworn fairies of the bag
std::vector<int> commonFood();                    // all unworn fairies of a low quality

feedRules::Forecast forecast(const ItemBase& fairy, std::int64_t fedExp);
std::string effectAt(const ItemBase& fairy, int level); // empty for a level that it doesn't have
Meal prepareMeal(int target, const std::vector<int>& chosen);

} // namespace fairyRules
