// The player's guild: so far only what other features ask about it. One for the whole run.
#pragma once

#include "ui/mvc/MGManager.h"

#include <optional>
#include <string>

class GuildManager : public Model<GuildManager> {
public:
    static constexpr std::string_view GUILD_HELP_INFO_CHANGE = "guild_help_info_change";

    std::vector<int> bHelpList; // the heroes that members have lent to the player

    struct Details {
        std::string d1_guildName;
    };

    bool hasGuild = false;
    std::optional<Details> myGuildInfo;
};
