// The class change of the player's own hero.
#pragma once

#include "growth/GrowthOrder.h"

namespace classRules {

constexpr int PRICE_VALUE = 203; // the system value; in diamonds
constexpr int SAME_CLASS_TEXT = 1876;

const MercBaseInfo* mainHero();

// The templates of its grade, one for each class, in the same order at every grade. Empty without a row.
std::vector<int> classesOf(const MercBaseInfo& hero);

int price();
GrowthOrder order(int slot); // from 0; its terms are the new template

} // namespace classRules
