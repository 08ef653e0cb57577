/*
 * Carries out one entry of the timeline on the running battle, then tells the report and the
 * screen. The state changes first, because the report needs to know whether the unit went down,
 * which is what the damage call returns. Actions and ticks reach the report, notices don't.
 */
#include "battle/fight/battleChanges.h"

#include "battle/fight/ActionPlayer.h"
#include "battle/fight/BattleConditionMgr.h"
#include "battle/fight/matesNotice.h"
#include "battle/run/StepHandOut.h"

namespace battleChanges {
namespace {

constexpr double angerUnit = 100;

void applyBuff(const BuffInfo& buff, BattleReport& report) {
    // A fallen or unknown owner gets no line in the report, but the buff's effect on the screen is
    // still started or removed.
    if (const BattleCondition* owner = runningBattle().getCondition(buff.owner); owner && owner->isAlive())
        report.addBuff(buff);
    CopyScreen::Fight& fight = CopyScreen::get().fight();
    if (buff.remainTime != 0)
        fight.playBuffEffect(buff.owner, buff.buffId, buff.buffId);
    else
        fight.removeBuffEffect(buff.owner, buff.buffId);
}

} // namespace

void apply(const BattleAction& action, BattleReport& report) {
    report.addSkill(action);
    if (action.damageHp != 0) {
        report.addOwnChange(action, runningBattle().damage(action.shotId, action.damageHp));
        ActionPlayer::refreshItem(action.shotId);
    }
    // Hits are applied before buffs, so a unit felled by this very action has no buff line after
    // its fall.
    for (const HitInfo& hit : action.hits)
        report.addHit(hit, runningBattle().damage(hit.hitId, hit.damageHp));
    for (const BuffInfo& buff : action.buffs)
        applyBuff(buff, report);
}

void apply(const BuffDamage& tick, BattleReport& report) {
    runningBattle().changeMaxHp(tick.ownerId, tick.maxHpChange);
    report.addTick(tick, runningBattle().damage(tick.ownerId, tick.damageHp));
    if (tick.damageHp != 0)
        ActionPlayer::refreshItem(tick.ownerId);
}

void apply(const SCMD2100ON& notice) {
    if (notice.b_type.value == SCMD2100ON::MATES_JOIN) {
        if (!CopyScreen::isClosed())
            matesNotice::show();
    } else if (notice.b_type.value == SCMD2100ON::ANGER && notice.team() == runningBattle().myTeamId()) {
        // Anger can't drop below zero: 30 with a change of -50 becomes 0. Notices about the other
        // team's anger are passed over.
        runningBattle().teamAnger = std::max(0.0, runningBattle().teamAnger + notice.angerChange());
        showAnger();
    }
}

void showAnger() {
    // The state counts anger in hundredths of what the screen shows, so 250 is passed as 2.5,
    // while the maximum is passed as it is.
    CopyScreen::get().fight().updateAnger(runningBattle().teamAnger / angerUnit, runningBattle().maxAnger);
}

} // namespace battleChanges
