// The fairies' notifications, and the six types of points that the points shop takes.
#pragma once

#include <string_view>

namespace FairyInstance {

constexpr std::string_view FAIRY_GET_ITEM_CHANGE = "FAIRY_GET_ITEM_CHANGE"; // new results of a hunt
constexpr std::string_view FAIRY_GET_POS_CHANGE = "FAIRY_GET_POS_CHANGE";   // a new position on the board

constexpr int FAIRY_CHANEG_TYPE_EMBLEM = 1;
constexpr int FAIRY_CHANEG_TYPE_FAIRY = 2;
constexpr int FAIRY_CHANEG_TYPE_GULID_BATTLE = 3;
constexpr int FAIRY_CHANEG_TYPE_ZH = 4; // summon points
constexpr int FAIRY_CHANGE_TYPE_ARENA = 5;
constexpr int FAIRY_CHANGE_TYPE_RUNE = 6; // the boss tower's stars

} // namespace FairyInstance
