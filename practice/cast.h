// The computer players and their guilds, from cast.json: everybody else whom a player meets, in any feature.
// They never change; what a player does to them belongs in his account's state.
#pragma once

#include <string>
#include <vector>

namespace cast {

struct Hero {
    int cfgId = 0, level = 1;
};

struct Player {
    int id = 0; // its last six digits are no other's, nor any account's
    std::string name;
    int sex = 1, head = 0, level = 1, vip = 0, server = 0;
    int guild = 0, post = 0; // 0 without a guild; post 5 leads it
    int strength = 100;      // per cent: what gear, gems and the like have made of his heroes' values
    std::vector<Hero> team;  // the main hero first, as captain
    std::vector<Hero> mates;
};

struct Guild {
    int id = 0;
    std::string name, notice;
    int level = 1;
};

constexpr int veteransGuild = 1; // none of the cast leads it

const std::vector<Player>& players(); // by falling level
const Player* find(int id);
const Player* named(std::string_view name);

const std::vector<Guild>& guilds();
const Guild* findGuild(int id);
std::vector<Player> membersOf(int guildId);

} // namespace cast
