// The village's notifications. A name without a remark has no payload; each "OPEN" also closes its open window.
#pragma once

#include <string_view>

namespace VillageInstance {

constexpr std::string_view VILLAGE_VIEW_OPEN = "VILLAGE_VIEW_OPEN";
constexpr std::string_view VILLAGE_MAIN_CLOSE = "VILLAGE_MAIN_CLOSE";
constexpr std::string_view VILLAGE_CHOOSE_YL_VIEW_OPEN = "VILLAGE_CHOOSE_YL_VIEW_OPEN";
constexpr std::string_view VILLAGE_CHOOSE_BUILD_VIEW_OPEN = "VILLAGE_CHOOSE_BUILD_VIEW_OPEN";
constexpr std::string_view VILLAGE_CHOOSE_BUILD_VIEW_CLOSE = "VILLAGE_CHOOSE_BUILD_VIEW_CLOSE";
constexpr std::string_view VILLAGE_BUILDING_INFO_OPEN = "VILLAGE_BUILDING_INFO_OPEN";
constexpr std::string_view DUN_INFO_CHANGE = "DUN_INFO_CHANGE";
constexpr std::string_view BUILD_INFO_CHANGE = "BUILD_INFO_CHANGE"; // also limits, rates and tool effects
constexpr std::string_view FINISH_DUN = "FINISH_DUN";               // the dungeon whose run has ended

} // namespace VillageInstance
