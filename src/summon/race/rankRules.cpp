/*
 * Prepares a ranking's rows for display: the player's own row is split off the end, the rest is
 * filled up to ten places, and each row becomes text. Split before filling, or the own row counts
 * as a place and is no longer last.
 */
#include "summon/race/rankRules.h"

#include "core/assets/heroPictures.h"
#include "core/config/AccountInfo.h"
#include "pages/sources/GuildSource.h"

namespace {

constexpr int placesShown = 10;

bool isHeld(const SCMD1306Node& row) {
    // User id 0 marks a place without a holder. The rows that fillEmptyPlaces adds rely on it to
    // come out as dashes.
    return row.b_userId.value != 0;
}

} // namespace

std::optional<SCMD1306Node> rankRules::takeOwnRow(List<SCMD1306Node>& rows) {
    if (rows.empty() || !isHeld(rows.back()) || rows.back().b_userId.value != AccountInfo::id)
        return std::nullopt;
    // Moved out first, because pop_back destroys the element.
    SCMD1306Node own = std::move(rows.back());
    rows.pop_back();
    return own;
}

// A last row with rank 0 or less stays in the list.
std::optional<SCMD1306Node> rankRules::takeOwnRankedRow(List<SCMD1306Node>& rows) {
    return !rows.empty() && rows.back().a_rank.value > 0 ? takeOwnRow(rows) : std::nullopt;
}

void rankRules::fillEmptyPlaces(List<SCMD1306Node>& rows) {
    // With 7 rows it adds places 8, 9 and 10; with ten or more, nothing.
    for (int place = static_cast<int>(rows.size()) + 1; place <= placesShown; ++place)
        rows.emplace_back().a_rank = place;
}

RankLine rankRules::lineOf(const SCMD1306Node& row) {
    if (!isHeld(row))
        return {.rank = row.a_rank.value};
    return {.rank = row.a_rank.value,
            .name = row.c_userName,
            .level = row.e_userLv.toString(),
            .guild = row.d_guildName,
            .score = row.h_specialVal.toString(),
            .headPicture = heroPictures::headOfAnother(row.f_headPicID.value)};
}

RankLine rankRules::ownLine(const SCMD1306Node* ownRow) {
    if (ownRow)
        return lineOf(*ownRow);
    RankLine line{.name = AccountInfo::nickName,
                  .level = std::to_string(AccountInfo::level),
                  .headPicture = heroPictures::head(AccountInfo::headIcon)};
    if (GuildSource::hasGuild())
        line.guild = GuildSource::guildName();
    return line;
}
