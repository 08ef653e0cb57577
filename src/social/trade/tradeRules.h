// The trading post's orders, filter codes, times and prices.
#pragma once

#include "social/trade/TradeManager.h"

namespace tradeRules {

constexpr int mostOwnListings = 5;

// Each column has two sort codes: twice its number sorts it downwards, and one less upwards. Code 0 has no column.
enum class Column { quality = 1, level, time, price };
constexpr int unsorted = 0, latestEndFirst = 6, lastSortCode = 8;

int sortCodeAfterTap(int current, Column heading);
std::vector<TradeInfo> sorted(const TradeManager::Listings& listings, int sortCode); // without unknown items

// By the first character of a filter button's label; 0 stands for all.
int categoryCode(std::string_view label);
int qualityCode(std::string_view label);

std::string getTime(int endTime); // what is left by the device's clock
bool hasEnded(int endTime);

ItemList sellableItems(); // the best quality first, then by slot, then the newest
ItemRef chosenItem();     // null once it can't be sold any more, as when a hero has put it on

// Nothing for a price below the minimum, or one beyond 32 bits. A text that is no number counts as 0.
std::optional<int> priceOf(std::string_view typed, int minimum);

} // namespace tradeRules
