/*
 * Makes error 612 call `exitGuild`, and provides `GuildManager` as the source behind
 * `GuildSource`.
 */
#include "guild/joinGuild.h"

#include "guild/GuildController.h"
#include "guild/GuildManager.h"
#include "login/session/errorReactions.h"

void joinGuild() {
    constexpr int isNoMember = 612;
    errorReactions::set(isNoMember, {nullptr, [] { GuildController::getInstance().exitGuild(); }});

    GuildSource::provide(&GuildManager::getInstance());
}
