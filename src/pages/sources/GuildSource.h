// What the main screen asks about the player's guild. The guild's model derives from it and provides itself at start;
// until then the player is in none.
#pragma once

#include "core/Source.h"

class GuildSource : public Source<GuildSource> {
public:
    static bool hasGuild() { return provider() && provider()->isMember(); }

protected:
    virtual bool isMember() const = 0;
};
