// The model of the guild boss, which a guild fights in the one of three time slots that it has chosen.
#pragma once

#include "raids/guild/GuildBossConfigVo.h"
#include "raids/timed/BossRaidManager.h"

class GuildBossManager : public Singleton<GuildBossManager, BossRaidManager> {
public:
    static constexpr int guildBossAIDI = 83, guildBossAIDII = 84, guildBossAIDIII = 85; // the slots' activities
    static constexpr std::string_view GUILDBOSS_SELECT_TIME_CHANGE = "GUILDBOSS_SELECT_TIME_CHANGE"; // global

    GuildBossManager();

    const RaidTerms& terms() const override;

    bool isHasBossFight() const;          // the player has a guild, and its window is open
    static std::string hoursOf(int slot); // as the activity table words them; empty for any other activity

    const std::vector<GuildBossConfigVo>& getBossCofigArr() const { return *levels; } // the lowest level first
    const GuildBossConfigVo* getGuildBossConfigById(int monsterId) const;             // or null

    ForRole<int> activityType{guildBossAIDI}; // the chosen slot
    ForRole<int> isHasFight;                  // anything else closes the window

private:
    const WelfareNoticeVo* window() const override;

    Table<std::vector<GuildBossConfigVo>> levels;
};
