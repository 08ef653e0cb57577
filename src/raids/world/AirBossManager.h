// The model of the world boss, which all players of a server fight at noon and in the evening.
#pragma once

#include "raids/timed/BossRaidManager.h"

class AirBossManager : public Singleton<AirBossManager, BossRaidManager> {
public:
    static constexpr int airBossAID1 = 19, airBossAID2 = 20; // the activities of its two windows

    const RaidTerms& terms() const override;

private:
    const WelfareNoticeVo* window() const override; // the first, even after its end
};
