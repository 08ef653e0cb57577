// What a member may do, and what the guild's pages say of it.
#pragma once

#include "guild/guildRows.h"
#include "net/records/guild.h"

#include <optional>

namespace guildRules {

// The cooldown of the player's call for help.
bool isCallCoolingDown();
std::string callTimeStr(); // empty until the membership is known

bool mayEditGuild(int ownPost); // its notice and its name
bool mayManage(int ownPost, int membersPost);
std::string withoutWhiteSpace(std::string_view text); // the full-width blank and its kin too

// Each warns the player when it gives false.
bool checkGuild();
bool checkLevelForGuilds();
bool checkName(std::string_view name); // against the letters of the game's font

struct Construction {
    std::string label;
    double share = 0; // of the bar
};
Construction construction(int level, int total);

// The text that tells why the player cannot buy it.
std::optional<int> purchaseRefusal(const GuildShopVo& goods, int bought, std::optional<int> guildLevel, int devotion);

} // namespace guildRules
