// The notifications of the team battles, all on the global dispatcher.
#pragma once

#include <string_view>

namespace PvpTeamOverServerEvent {

constexpr std::string_view PVP_TEAM_LIST_CHANGE = "PVP_TEAM_LIST_CHANGE";
constexpr std::string_view PVP_TEAM_INFO_CHANGE = "PVP_TEAM_INFO_CHANGE";
constexpr std::string_view PVP_TEAM_UPDATE_CD_TIME = "PVP_TEAM_UPDATE_CD_TIME";
constexpr std::string_view PVP_TEAM_UPDATE_HAS_CHANGE_TIME = "PVP_TEAM_UPDATE_HAS_CHANGE_TIME";
constexpr std::string_view PVP_TEAM_INTEGRATION_UPDATE = "PVP_TEAM_INTEGRATION_UPDATE";
constexpr std::string_view PVP_TEAM_POWER_UPDATE = "PVP_TEAM_POWER_UPDATE";

// These open a window.
constexpr std::string_view PVP_XUN_ZHANG_SHOW = "PVP_XUN_ZHANG_SHOW"; // or close it; with the medal points as an int
constexpr std::string_view PVP_TEAM_TIPS_VIEW = "PVP_TEAM_TIPS_VIEW";
constexpr std::string_view PVP_TEAM_YAOQING_VIEW = "PVP_TEAM_YAOQING_VIEW";
constexpr std::string_view PVP_TEAM_XUNZHANG_RANK_VIEW = "PVP_TEAM_XUNZHANG_RANK_VIEW";
constexpr std::string_view PVP_TEAM_PIPEI_VIEW = "PVP_TEAM_PIPEI_VIEW";

constexpr std::string_view PVP_TEAM_PIPEI_VIEW_CLOSED = "PVP_TEAM_PIPEI_VIEW_CLOSED"; // closes the room's three windows

} // namespace PvpTeamOverServerEvent
