// What the models of the world boss and the guild boss share: the window in which the boss is fought, and what the
// server last said. Each of the two has its own.
#pragma once

#include "core/tables/Table.h"
#include "net/records/bossRaids.h"
#include "raids/timed/BossAwardVo.h"
#include "raids/timed/RaidTerms.h"
#include "ui/mvc/ForRole.h"
#include "ui/mvc/MGManager.h"

#include <optional>

struct WelfareNoticeVo;

struct RaidBoss {
    int id = 0;
    int monsterGroup = 0; // of the world boss; the guild's is a single monster, its id
    int health = 0, fullHealth = 0;
};

class BossRaidManager : public MGManager {
public:
    // Both are sent on the model, so the listeners of the two raids never meet.
    static constexpr std::string_view RANK_CHANGE = "AIRBOSS_RANK_CHANGE";
    static constexpr std::string_view MODES_CHANGE = "MODES_CHANGE";

    virtual const RaidTerms& terms() const = 0;

    // By the server's clock. At the very millisecond of the start neither holds.
    bool isOpen() const;               // the fight lies ahead or runs
    bool isStart() const;              // it runs
    std::uint32_t prepareTime() const; // 0 without a window
    std::uint32_t endTime() const;

    int bossId() const { return boss ? boss->id : 0; }
    bool inCD() const;
    bool isInScene() const;  // in an attack on this boss, until its result is closed or it has ended unseen
    bool isFighting() const; // and it is on show

    const std::vector<SCMD2405Rank>& ranks() const { return ranking; } // the best first
    void setRanks(std::vector<SCMD2405Rank> given);
    const std::vector<BossAwardVo>& awards() const { return *awardRows; } // in the order of their file

    bool isAutoCd() const { return clearsItself; }
    bool isAutoFight() const { return fightsItself; }
    void setModes(bool autoCd, bool autoFight);

    ForRole<std::optional<RaidBoss>> boss;
    ForRole<std::uint32_t> cdTime;    // the cool-down's end
    bool isInAriBossView = false;     // its page shows
    bool isNowComfromAriBoss = false; // a fight has ended since the page was last activated

protected:
    BossRaidManager();

    virtual const WelfareNoticeVo* window() const = 0; // the registry's entry, or null

private:
    ForRole<std::vector<SCMD2405Rank>> ranking;
    Table<std::vector<BossAwardVo>> awardRows;
    bool clearsItself = false, fightsItself = false;
};
