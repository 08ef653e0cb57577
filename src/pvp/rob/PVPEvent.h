// The global notifications of the rob battles.
#pragma once

#include <string_view>

namespace PVPEvent {

constexpr std::string_view SHOW_PVP_RESULT = "SHOW_PVP_RESULT"; // SCMD1903
constexpr std::string_view REPORT_LIST_CHANGE = "REPORT_LIST_CHANGE";
constexpr std::string_view ROB_INFO_CHANGE = "ROB_INFO_CHANGE";
constexpr std::string_view WEEK_AWARD_INFO_CHANGE = "WEEK_AWARD_INFO_CHANGE";

} // namespace PVPEvent
