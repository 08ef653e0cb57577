// What a trade and a new offer cost, and the questions that come before them.
#pragma once

#include "heroes/roster/MercBaseInfo.h"

#include <optional>
#include <vector>

namespace exchangeRules {

constexpr int heroesPerTrade = 3;

std::optional<int> freeRefreshes(); // left today, none at 0 or below; nothing until the server has told
int refreshPrice();                 // in diamonds

// The chosen heroes by position. Those that no longer fit leave the picker's choice for good.
std::vector<MercBaseInfo> keepFittingHeroes();

void askAndRefresh(); // a free one goes without a question
void askAndTrade();

} // namespace exchangeRules
