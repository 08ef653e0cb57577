// The types of the cave's events, and its notifications. None of those has a payload.
#pragma once

#include <string_view>

namespace CaveInstance {

enum : int { TYPE_DOOR = 1, TYPE_KEY = 3, TYPE_BOX, TYPE_WEAPON, TYPE_TOOL, TYPE_MONSTER, TYPE_BUFF = 10 };

// Each opens its window, or closes it again.
constexpr std::string_view SHOW_CAVE_VIEW = "SHOW_CAVE_VIEW";
constexpr std::string_view SHOW_CAVE_TIPS_VIEW = "SHOW_CAVE_TIPS_VIEW";

constexpr std::string_view CAVE_BLOCK_CHANGE = "CAVE_BLOCK_CHANGE";     // the state or the cells
constexpr std::string_view CAVE_SHOW_TIPS = "CAVE_SHOW_TIPS";           // the item panel, for the selection
constexpr std::string_view CAVE_SHOW_KEY_TIPS = "CAVE_SHOW_KEY_TIPS";   // the question for a key
constexpr std::string_view CAVE_SHOW_MOVE_TIPS = "CAVE_SHOW_MOVE_TIPS"; // the last floating tip

} // namespace CaveInstance
