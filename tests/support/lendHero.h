// Makes one of the player's heroes the only one that is lent to a guild mate, without a word from the server.
#pragma once

#include "core/time/TimeMgr.h"
#include "guild/GuildManager.h"

#include <cmath>

inline void lendHero(int mercId) {
    constexpr int loanSeconds = 20'000;
    TimeMgr& clock = TimeMgr::getInstance();
    if (std::isnan(clock.serverTime()))
        clock.setServerTime(0);
    const int end = static_cast<int>(clock.serverTimeSec()) + loanSeconds;
    GuildManager& guild = GuildManager::getInstance();
    GuildSource::provide(&guild);
    guild.setHelpInfo({.a_guildId = 1, .g_helpInfo = {{7, "Marigold", end, {{mercId}}}}});
}
