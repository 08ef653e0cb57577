/*
 * Builds ranking rows and puts them in order. Rivals' rows are made by rivalRow and handed to of,
 * which adds the player's row, drops scores of zero or less, sorts and numbers the rest, and
 * returns the top places with the player's own row repeated at the end.
 */
#include "practice/rules/timedRanks.h"

#include "practice/cast.h"
#include "practice/game/Session.h"
#include "practice/rules/guilds.h"

#include <algorithm>

namespace {

constexpr int placesListed = 10;
constexpr const char* noGuild = "-";

SCMD1306Node ownRow(Session& session, int score) {
    const std::optional<guilds::Guild> guild = guilds::own(session);
    const Value& role = session.state()["role"];
    return {.b_userId = session.state()["userId"].toInt(),
            .c_userName = role["a_userName"].toText(),
            .d_guildName = guild ? guild->name : noGuild,
            .e_userLv = role["c_level"].toInt(),
            .f_headPicID = role["f_headIcon"].toInt(),
            .g_ServerId = static_cast<int>(session.realm()),
            .h_specialVal = score};
}

} // namespace

SCMD1306Node timedRanks::rivalRow(int castId, int score) {
    const cast::Player& player = *cast::find(castId);
    const cast::Guild* guild = cast::findGuild(player.guild);
    return {0, castId, player.name, guild ? guild->name : noGuild, player.level, player.head, player.server, score};
}

List<SCMD1306Node> timedRanks::of(Session& session, List<SCMD1306Node> rows, int ownScore) {
    // A copy, since the erasing and sorting below move the rows about. The player's row goes in
    // last, so the stable sort puts him below a rival of equal score.
    const SCMD1306Node own = rows.emplace_back(ownRow(session, ownScore));
    std::erase_if(rows, [](const SCMD1306Node& row) { return row.h_specialVal.value <= 0; });
    std::ranges::stable_sort(rows, std::greater(), [](const SCMD1306Node& row) { return row.h_specialVal.value; });
    List<SCMD1306Node> best, last;
    for (int place = 1; SCMD1306Node & row : rows) {
        row.a_rank = place;
        if (place++ <= placesListed)
            best.push_back(row);
        // With twenty ranked and the player third, eleven rows come back, his at place 3 and again
        // at the end. Without a score he has no row to repeat.
        if (row.b_userId.value == own.b_userId.value)
            last.push_back(row);
    }
    best.insert(best.end(), last.begin(), last.end());
    return best;
}
