/*
 * Plays a record into the client's battle state without a screen, and compares what is left there
 * with the simulator's party, so replay has to come before expectClientToKnow. The record passes
 * through the wire format first, and a field lost in packing would show here too.
 */
#include "practice/fight/replay.h"

#include "battle/fight/BattleConditionMgr.h"

#include <gtest/gtest.h>

// Only the ticks and notices that fall into an action's window count: a hand battle's turn drops all others.
void replay(const SCMD2100& record) {
    BattleConditionMgr& state = BattleConditionMgr::getInstance();
    ASSERT_TRUE(state.setBattleProcess(Request{2100, onTheWire(record)}.as<SCMD2100>()));
    for (std::size_t i = 0; i < state.timeline.actions().size(); ++i) {
        const BattleAction& action = state.timeline.actions()[i];
        // Checked between the damages, so a fighter who fell to an earlier hit or tick must not
        // act.
        ASSERT_TRUE(state.getCondition(action.shotId) && state.getCondition(action.shotId)->isAlive());
        for (const HitInfo& hit : action.hits)
            state.damage(hit.hitId, hit.damageHp);
        for (const SCMD2100ON& notice : state.timeline.getBattleNotifies(action.timestamp))
            if (notice.b_type.value == SCMD2100ON::ANGER && notice.team() == state.myTeamId())
                state.teamAnger += notice.angerChange();
        for (const BuffDamage& tick : state.timeline.getLaterBuffDamage(i))
            state.damage(tick.ownerId, tick.damageHp);
    }
}

void expectClientToKnow(const fight::Party& party) {
    const BattleConditionMgr& state = BattleConditionMgr::getInstance();
    for (const fight::Fighter& fighter : party.team) {
        ASSERT_TRUE(state.getCondition(fighter.id)) << fighter.id;
        EXPECT_EQ(state.getCondition(fighter.id)->hp, fighter.hp) << fighter.id;
    }
    // Anger is compared for the player's side alone, and in hundredths: 50 in the simulator is
    // 5000 here.
    if (state.isMyYL(party.account)) {
        EXPECT_EQ(state.teamAnger, party.anger * 100);
    }
}
