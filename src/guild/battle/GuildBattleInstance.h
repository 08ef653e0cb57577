// The guild battle's notifications. None has a payload.
#pragma once

#include <string_view>

namespace GuildBattleInstance {

constexpr std::string_view GUILD_BATTLE_RANK_CHANGE = "GUILD_BATTLE_RANK_CHANGE";       // of the guilds
constexpr std::string_view GUILD_BATTLE_MY_RANK_CHANGE = "GUILD_BATTLE_MY_RANK_CHANGE"; // of the players
constexpr std::string_view GUILD_BATTLE_INFO_CHANGE = "GUILD_BATTLE_INFO_CHANGE";       // lives or participants
constexpr std::string_view GUILD_BATTLE_PROGRESS_CHANGE = "GUILD_BATTLE_PROGRESS_CHANGE";
constexpr std::string_view GUILD_BATTLE_START = "GUILD_BATTLE_START";       // a fight waits in `SceneID`
constexpr std::string_view SHOW_GUILD_BATTLE_END = "SHOW_GUILD_BATTLE_END"; // opens the end view, or closes it

} // namespace GuildBattleInstance
