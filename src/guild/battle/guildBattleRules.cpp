/*
 * Turns the guild battle's model and the activity's times into what the views show: a clock, a
 * wording for the crowd, and coloured rows. Nothing is stored here; each call computes its result
 * anew from its arguments, the tables and the player's own account. The four rankings share
 * `numbered`, which adds the places, and `rowColor`, which marks the own row.
 */
#include "guild/battle/guildBattleRules.h"

#include "core/color/Color.h"
#include "core/config/AccountInfo.h"
#include "core/tables/EntryMgr.h"
#include "core/tables/LanguageConfig.h"
#include "guild/battle/GuildBattleMgr.h"
#include "welfare/WelfareNoticeVo.h"

namespace {

constexpr double graceSeconds = 2;
constexpr int beforeStrengthText = 568, afterStrengthText = 569, pointsText = 570;
constexpr int beatenGuildPointsText = 571, playerPointsText = 572;
constexpr int lostText = 578, wonText = 579, fightText = 580;
constexpr std::uint32_t dimGreen = 0x55BB55, grey = 0xBBBBBB;

struct Crowd {
    int leastValue, text;
};
// The order counts: `participants` takes the first entry whose limit the count reaches, so a later
// entry has an effect only with a lower limit.
constexpr Crowd crowds[] = {{86, 1197}, {87, 1198}, {88, 1199}};

// The end view's rows leave out `stillFights`, so nobody is dimmed there.
std::uint32_t rowColor(bool isOwn, bool stillFights = true) {
    if (stillFights)
        return isOwn ? Color::COLOR_GREEN : Color::COLOR_WHITE;
    return isOwn ? dimGreen : grey;
}

// `rest` gives the row of an entry but for its first text.
template <class Entry, class Rest>
std::vector<BattleRow> numbered(const std::vector<Entry>& ranking, Rest rest) {
    std::vector<BattleRow> rows;
    for (const Entry& entry : ranking) {
        rows.push_back(rest(entry));
        // The size after the push is the place, so the first entry becomes "1." and its name.
        // Places come from the order alone: the ranking must arrive sorted, and equal points still
        // get different places.
        rows.back().txt1 = std::to_string(rows.size()) + "." + entry.b_name;
    }
    return rows;
}

} // namespace

// With a preparation until 1000 and an end at 1600, second 990.5 is preparing with 9 seconds left,
// as the fraction is cut off. Second 1000 is already fighting, until 1602, and 1602 is over. The
// preparation is tested first because during it the end lies ahead as well.
BattleClock guildBattleRules::clockAt(const WelfareNoticeVo* activity, double serverSeconds) {
    const auto running = [&](BattleClock::Phase phase, double until) {
        return BattleClock{phase, until, static_cast<std::int64_t>(until - serverSeconds)};
    };
    if (activity && activity->prepareTime > serverSeconds)
        return running(BattleClock::preparing, activity->prepareTime);
    if (activity && activity->endTime + graceSeconds > serverSeconds)
        return running(BattleClock::fighting, activity->endTime + graceSeconds);
    // No activity and a finished one give the same clock, with both times 0, so it compares equal
    // from tick to tick.
    return {};
}

std::string guildBattleRules::participants(int count) {
    for (const Crowd& crowd : crowds)
        if (count >= EntryMgr::getInstance().getSysInt(crowd.leastValue))
            return LanguageConfig::Get(crowd.text);
    // A count below all the limits is shown as a plain number.
    return std::to_string(count);
}

std::vector<BattleRow> guildBattleRules::guildRows(const GuildBattleMgr& battle) {
    return numbered(battle.RankArr, [&](const SCMD1142Info& guild) {
        // A guild counts as fighting while its `d_res` is above 0; at 0 its row turns grey, or dim
        // green if it is the player's own.
        return BattleRow{"", std::to_string(guild.c_point), guild.d_res.toString(),
                         rowColor(guild.a_id.value == battle._my_guild_id, guild.d_res.value > 0)};
    });
}

std::vector<BattleRow> guildBattleRules::playerRows(const GuildBattleMgr& battle) {
    return numbered(battle.MyRankArr, [](const SCMD1143Info& player) {
        return BattleRow{"", std::to_string(player.c_point), player.d_guild_name,
                         rowColor(player.a_id == AccountInfo::id, player.e_lives.value > 0)};
    });
}

std::vector<BattleRow> guildBattleRules::progressRows(const GuildBattleMgr& battle) {
    std::vector<BattleRow> rows;
    for (const SCMD1147& fight : battle.ProgressArr) {
        // Any state other than `WON` is shown as lost, in red.
        const bool won = fight.c_state.value == SCMD1147::WON;
        rows.push_back({.txt1 = LanguageConfig::Get(fightText) + LanguageConfig::Get(won ? wonText : lostText) +
                                LanguageConfig::phrase("{0}({1})", fight.a_name, fight.b_guild_name),
                        .color = won ? Color::COLOR_GREEN : Color::COLOR_RED});
    }
    return rows;
}

std::vector<BattleRow> guildBattleRules::finalGuildRows(const GuildBattleMgr& battle) {
    return numbered(battle.RankArr, [&](const SCMD1142Info& guild) {
        const std::string points = std::to_string(guild.c_point);
        // A guild with strength left gets a sentence with its strength and its points. A beaten
        // one gets only its points, in another wording.
        const std::string score = guild.d_res.value > 0
                                      ? LanguageConfig::Get(beforeStrengthText) + guild.d_res.toString() +
                                            LanguageConfig::Get(afterStrengthText) + points +
                                            LanguageConfig::Get(pointsText)
                                      : points + LanguageConfig::Get(beatenGuildPointsText);
        return BattleRow{"", score, "", rowColor(guild.a_id.value == battle._my_guild_id)};
    });
}

std::vector<BattleRow> guildBattleRules::finalPlayerRows(const GuildBattleMgr& battle) {
    return numbered(battle.MyRankArr, [](const SCMD1143Info& player) {
        return BattleRow{"", std::to_string(player.c_point) + LanguageConfig::Get(playerPointsText), "",
                         rowColor(player.a_id == AccountInfo::id)};
    });
}
