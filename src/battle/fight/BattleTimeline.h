// The actions, ticks and notices of one battle record, on their common clock. The playback takes ticks and notices
// out as their time comes; entries of one time keep the record's order.
#pragma once

#include "battle/fight/BattleAction.h"
#include "net/records/battle.h"

class BattleTimeline {
public:
    BattleTimeline() = default;
    explicit BattleTimeline(const SCMD2100& record);

    const std::vector<BattleAction>& actions() const { return sortedActions; }

    // Windows include both ends, so a tick at the very time of the next action comes with the earlier one.
    std::vector<BuffDamage> getLaterBuffDamage(std::size_t action); // from its time to the next one's
    std::vector<BuffDamage> getBuffDamageByTimeGap(int start, int end);
    std::vector<BuffDamage> getRemainBuffDamage();
    std::vector<SCMD2100ON> getBattleNotifies(int time); // up to that time

private:
    std::vector<BattleAction> sortedActions;
    std::vector<BuffDamage> ticks;
    std::vector<SCMD2100ON> notices;
};
