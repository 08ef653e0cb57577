/*
 * Turns the server's rows into the lines to show, and sets the player's own line apart.
 */
#include "races/diamonds/diamondLines.h"

#include "core/tables/LanguageConfig.h"
#include "pvp/cards/serverLabel.h"

namespace {

// An empty guild becomes a dash. The server is added only to a row with a user and a positive
// server id.
RankLine lineWithServer(const SCMD1306Node& row) {
    RankLine line = rankRules::lineOf(row);
    if (line.guild.empty())
        line.guild = "-";
    if (row.b_userId.value != 0 && row.g_ServerId.value > 0)
        line.server = LanguageConfig::phrase("{0}服", serverLabel(row.g_ServerId.value));
    return line;
}

} // namespace

diamondLines::Ranking diamondLines::rankingOf(List<SCMD1306Node> rows) {
    // The own row is taken out before the empty places are filled, so that it does not count as
    // one of them. The list is a copy, so the caller's rows stay as they were.
    const std::optional<SCMD1306Node> own = rankRules::takeOwnRankedRow(rows);
    rankRules::fillEmptyPlaces(rows);

    Ranking ranking{.lines = {}, .own = own ? lineWithServer(*own) : rankRules::ownLine(nullptr)};
    for (const SCMD1306Node& row : rows)
        ranking.lines.push_back(lineWithServer(row));
    return ranking;
}
