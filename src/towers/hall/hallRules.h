// The hero hall's difficulties, the bonus of a theme, and what its pages share.
#pragma once

#include "towers/hall/hallRows.h"

namespace hallRules {

constexpr int difficulties = 3;

struct Difficulty {
    int nameText;
    std::uint32_t color, colorInList;
    int grade; // of the enemy's frame
};
const Difficulty* difficulty(int number); // null outside 1 to 3

struct Bonus {
    int heroes = 0, mates = 0; // of the line-up that belong to the theme
    int percent = 0;
};
Bonus bonusFor(const YLDRandomMonsterVo& theme);
std::string bonusText(const YLDRandomMonsterVo& theme, int percent);

int refreshPrice(); // in diamonds
int runsLeft();     // today, single and team together

void openTeamHall();

} // namespace hallRules
