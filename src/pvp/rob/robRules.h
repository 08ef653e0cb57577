// What the rob screens make of the server's numbers.
#pragma once

#include "net/records/items.h"
#include "net/records/rob.h"

namespace RobAward {

enum : int { gold = 1, crystals, diamonds, experience, item, trophies };

} // namespace RobAward

namespace robRules {

constexpr int winsForStreak = 3;

std::string attemptsText(const SCMD1900& overview); // "2/4"
std::string trophyChange(int change);               // always with a sign

// Crystals, then items, then heroes; empty entries are left out.
std::vector<SCMD1299Info> weeklyRewards(int crystals, const List<SCMD1906NodeGoods>& items,
                                        const List<SCMD1906NodeMerc>& heroes);

// A `RobAward` for the reward card, which knows no trophies: they and unknown kinds have type 0.
// The number is an amount, or for an item its id.
SCMD1299Info rewardOf(int kind, int number);

std::string outcomeLine(const SCMD1903& result);
std::string bonusLine(const SCMD1903& result);

} // namespace robRules
