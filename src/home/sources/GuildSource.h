// What the main screen asks about the player's guild. The guild's model derives from it and provides itself at start;
// until then the player is in none.
#pragma once

class GuildSource {
public:
    static bool hasGuild();
    static void provide(const GuildSource* source); // not owned; it withdraws itself when it ends

protected:
    virtual ~GuildSource();
    virtual bool isMember() const = 0;
};
