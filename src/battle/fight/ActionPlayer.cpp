/*
 * Follows one action through the screen by counting end signals. play starts the cell effect and
 * the attack together; the attack's end sets off all the hits, and each hit reports its own end.
 * Every signal leads to endIfOver, which calls the handler once nothing is outstanding. Signals
 * may arrive inside the calls that cause them, so a counter holds the ending back until those
 * calls have returned.
 */
#include "battle/fight/ActionPlayer.h"

#include "battle/fight/BattleConditionMgr.h"
#include "battle/run/MinorDispatcher.h"

namespace {

using NumberStyle = CopyScreen::Fight::NumberStyle;

NumberStyle styleOf(const HitInfo& hit) {
    // A critical hit with figure 0 isn't shown as critical; it falls through to dodged or plain.
    if (hit.isBaoJi && hit.figure() != 0)
        return NumberStyle::critical;
    return hit.isShanBi ? NumberStyle::dodged : NumberStyle::plain;
}

void showHit(const BattleAction& action, const HitInfo& hit) {
    const BattleConditionMgr& battle = BattleConditionMgr::getInstance();
    CopyScreen::Fight& fight = CopyScreen::get().fight();
    fight.playHitEffect(hit.hitId, hit.figure(), action.skillId, hit.isFenDan);
    // A 0 is shown when actor and target are of different kinds, as for a hero's hit on a monster,
    // but not between two of the same kind.
    if (hit.figure() != 0 || battle.getYLType(hit.hitId) != battle.getYLType(action.shotId))
        fight.playBloodEffect(hit.hitId, hit.figure(), styleOf(hit));
    ActionPlayer::refreshItem(hit.hitId);
}

} // namespace

ActionPlayer::ActionPlayer() {
    MinorDispatcher& hub = MinorDispatcher::getInstance();
    hub.addEventListener(SceneEvent::END_A_ATTACK, {this, &ActionPlayer::onAttackEnd});
    hub.addEventListener(SceneEvent::END_A_HIT, {this, &ActionPlayer::onHitEnd});
    hub.addEventListener(SceneEvent::END_A_AOYI, {this, &ActionPlayer::endIfOver});
}

void ActionPlayer::play(const BattleAction& action, Handler<> ended) {
    playing = Playing{action, std::move(ended)};
    ++callsIntoScreen;
    cellEffect.play({UnitType::EFFECT, std::to_string(action.skillId)}, {this, &ActionPlayer::onCellEffectEnd});
    CopyScreen::get().fight().playAttackEffect(action.shotId, action.skillId, action.hits);
    --callsIntoScreen;
    // If all signals came during the calls above, they were held back, and this is the last chance
    // to end the action.
    endIfOver();
}

void ActionPlayer::stop() {
    playing.reset();
    callsIntoScreen = 0;
    cellEffect.remove();
}

void ActionPlayer::refreshItem(int battleId) {
    const BattleConditionMgr& battle = BattleConditionMgr::getInstance();
    CopyScreen::Items& items = CopyScreen::get().items();
    if (const BattleCondition* enemy = battle.getEmCodition(battleId))
        items.updateEnemyBlood(*enemy);
    else if (const BattleCondition* hero = battle.getYLCondition(battleId))
        items.updateMercBlood(*hero);
    else if (const BattleCondition* monster = battle.getMonCondition(battleId))
        items.updateMonsterBlood(*monster);
    // The auras are brought up to date even when no side knows the id.
    items.updateAuras();
}

void ActionPlayer::onCellEffectEnd() {
    playing->cellEffectEnded = true;
    endIfOver();
}

void ActionPlayer::onAttackEnd() {
    // The first signal sets off the hits and later ones are ignored. The flag is set before the
    // hits are shown, because onHitEnd doesn't count a hit until the attack has ended.
    if (!playing || std::exchange(playing->attackEnded, true))
        return;
    ++callsIntoScreen;
    for (const HitInfo& hit : playing->action.hits)
        showHit(playing->action, hit);
    --callsIntoScreen;
    endIfOver();
}

void ActionPlayer::onHitEnd() {
    if (!playing || !playing->attackEnded)
        return;
    ++playing->hitsEnded;
    endIfOver();
}

void ActionPlayer::endIfOver() {
    if (!playing || callsIntoScreen > 0 || !playing->cellEffectEnded || !playing->attackEnded)
        return;
    // An action without hits passes here as soon as no ultimate is playing.
    if (playing->hitsEnded < playing->action.hits.size() || CopyScreen::get().fight().playingAoyi())
        return;
    // The handler is copied out because stop destroys the one in playing. It is called last, when
    // this object is ready for another action.
    const Handler<> ended = playing->ended;
    stop();
    ended();
}
