// The picker's modes, one for each purpose for which heroes are chosen, and its sort options.
#pragma once

#include <string_view>

namespace YLSelectInstance {

constexpr int MERC_SELECT_EQUIP = 1;
constexpr int MERC_SELECT_MAIN = 2;         // the captain
constexpr int MERC_SELECT_SUB = 3;          // the other members of the battle team
constexpr int MERC_SELECT_SHENGJI_MAIN = 4; // the hero to level up
constexpr int MERC_SELECT_SHENGJI_SUB = 5;  // its food
constexpr int MERC_SELECT_CP_MAIN = 6;      // the hero to star up
constexpr int MERC_SELECT_TUPO_MAIN = 7;    // the hero to break through
constexpr int MERC_SELECT_TUPO_SUB = 8;     // its material
constexpr int MERC_SELECT_GEM = 9;
constexpr int MERC_SELECT_SKILL_AOYI = 10;
constexpr int MERC_SELECT_SKILL_LEAD = 11;
constexpr int MERC_SELECT_EMBLEM_WEAR = 12;
constexpr int MERC_SELECT_EMBLEM_STRONG = 13;
constexpr int MERC_SELECT_EMBLEM_ADVANCE = 14;
constexpr int MERC_SELECT_EMBLEM_UPSTAR = 15;
constexpr int MERC_SELECT_MATE = 16;
constexpr int MERC_SELECT_FAIRY_WEAR = 17;
constexpr int MERC_SELECT_FAIRY_UPLV = 18;
constexpr int MERC_SELECT_DELIVER_MAIN = 19; // the heir
constexpr int MERC_SELECT_SKILL_TALENT = 20;
constexpr int MERC_SELECT_DELIVER_SUB = 21; // the hero that hands its growth on
constexpr int MERC_SELECT_TREASURE_WASH = 22;
constexpr int MERC_SELECT_YL_EXCHANGE = 23;
constexpr int MERC_SELECT_YL_ADVANCE = 24;
constexpr int MERC_SELECT_VOCATION_AWAKE = 25;
constexpr int MERC_SELECT_RUNE = 26;
constexpr int MERC_SELECT_RUNE_WEAR = 27;

constexpr std::string_view MERC_SELECT_CLICK_SORT = "merc_select_click_sort"; // with the `SortOption`, as an int

} // namespace YLSelectInstance

namespace SortOption {
enum : int {
    usual = 1,
    highLevelFirst,
    lowLevelFirst,
    highStarFirst,
    lowStarFirst,
    chooseCheapFood,
    onlyLineUp,
    onlyReadyToBreakThrough,
    onlyReadyToStarUp,
    strongestFirst,
    foodFirst,
    materialsLast,
    chooseUpToThreeStars,
};
} // namespace SortOption
