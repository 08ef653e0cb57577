/*
 * Reads the computer players and their guilds from cast.json and answers lookups over them. Every
 * lookup goes through file(), whose first call does the reading. The searches run from the front
 * of a list and give a pointer into it, or null when no row fits.
 */
#include "practice/cast.h"

#include "engine/base/singleton.h"
#include "practice/dataFiles.h"
#include "practice/game/recordValues.h"

#include <algorithm>

namespace cast {

BOOST_DESCRIBE_STRUCT(Hero, (), (cfgId, level))
BOOST_DESCRIBE_STRUCT(Player, (), (id, name, sex, head, level, vip, server, guild, post, strength, team, mates))
BOOST_DESCRIBE_STRUCT(Guild, (), (id, name, notice, level))

namespace {

struct File {
    std::vector<Guild> guilds;
    std::vector<Player> players;
};
BOOST_DESCRIBE_STRUCT(File, (), (guilds, players))

const File& file() {
    // If the reading throws, the static stays unset and the next call tries again.
    static const auto& read = forever(new File(fromValue<File>(dataFiles::read("cast.json"))));
    return read;
}

template <class Row>
const Row* rowWith(const std::vector<Row>& rows, auto Row::*column, const auto& value) {
    // The first match wins: of two rows with one name, the later is never found by it.
    const auto found = std::ranges::find(rows, value, column);
    return found == rows.end() ? nullptr : &*found;
}

} // namespace

const std::vector<Player>& players() {
    return file().players;
}

const Player* find(int id) {
    return rowWith(players(), &Player::id, id);
}

const Player* named(std::string_view name) {
    return rowWith(players(), &Player::name, name);
}

const std::vector<Guild>& guilds() {
    return file().guilds;
}

const Guild* findGuild(int id) {
    return rowWith(guilds(), &Guild::id, id);
}

// Gives copies. Guild 0 gives the players without a guild.
std::vector<Player> membersOf(int guildId) {
    std::vector<Player> members;
    std::ranges::copy_if(players(), std::back_inserter(members),
                         [&](const Player& player) { return player.guild == guildId; });
    return members;
}

} // namespace cast
