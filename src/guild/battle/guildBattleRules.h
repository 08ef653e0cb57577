// The phases of the guild battle, and the lines that its hall and its end view show.
#pragma once

#include <cstdint>
#include <string>
#include <vector>

class GuildBattleMgr;
struct WelfareNoticeVo;

struct BattleRow {
    std::string txt1, txt2{}, txt3{};
    std::uint32_t color = 0;

    bool operator==(const BattleRow&) const = default;
};

struct BattleClock {
    enum Phase { preparing, fighting, over } phase = over;
    double until = 0; // the phase's end in server seconds
    std::int64_t secondsLeft = 0;

    bool operator==(const BattleClock&) const = default;
};

namespace guildBattleRules {

BattleClock clockAt(const WelfareNoticeVo* activity, double serverSeconds); // the fighting lasts 2 s beyond the end
std::string participants(int count);                                        // many are told in words

// The hall's. The own row is green, and that of whoever is out is dim.
std::vector<BattleRow> guildRows(const GuildBattleMgr& battle);
std::vector<BattleRow> playerRows(const GuildBattleMgr& battle);
std::vector<BattleRow> progressRows(const GuildBattleMgr& battle);

// The end view's.
std::vector<BattleRow> finalGuildRows(const GuildBattleMgr& battle);
std::vector<BattleRow> finalPlayerRows(const GuildBattleMgr& battle);

} // namespace guildBattleRules
