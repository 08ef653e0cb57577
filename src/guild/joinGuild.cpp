#include "guild/joinGuild.h"

#include "guild/GuildManager.h"

void joinGuild() {
    GuildSource::provide(&GuildManager::getInstance());
}
