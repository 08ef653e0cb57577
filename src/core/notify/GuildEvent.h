// The guild's notifications. Only the two that end a loan have a payload: the hero's id.
#pragma once

#include <string_view>

namespace GuildEvent {

constexpr std::string_view GUILD_HELP_INFO_CHANGE = "guild_help_info_change"; // membership or loans
constexpr std::string_view GUILD_INFO_CHANGE = "guild_info_change";
constexpr std::string_view GUILD_LIST_CHANGE = "guild_list_change";
constexpr std::string_view GUILD_RANK_LIST_CHANGE = "guild_rank_list_change";
constexpr std::string_view GUILD_BUILD_NOTIC_CHANGE = "GUILD_BUILD_NOTIC_CHANGE";
constexpr std::string_view GUILD_SHOP_LIST_UPDATE = "GUILD_SHOP_LIST_UPDATE";
constexpr std::string_view GUILD_HELP_TIME_END = "guild_help_time_end";   // a loan given
constexpr std::string_view GUILD_BHELP_TIME_END = "guild_bhelp_time_end"; // a loan received

// Each opens its window, or closes it again.
constexpr std::string_view SHOW_HJYB = "show_hjyb";
constexpr std::string_view SHOW_CHANGENAME = "SHOW_CHANGENAME";

constexpr std::string_view SHOW_TREASURE_HUNT = "show_treasure_hunt"; // opens the running hunt, or the way into one

} // namespace GuildEvent
