/*
 * Plays an attack and single hits, and turns the end of their motions into scene signals. An
 * attack casts, fires its bullets and lunges; what ends it is the first bullet to arrive, or the
 * lunge when no bullet flies. A hit is ended by its shake, or at once when there is none.
 */
#include "battle/effects/Strikes.h"

#include "battle/effects/pace.h"
#include "battle/run/MinorDispatcher.h"
#include "boot/game/settings/SettingManager.h"
#include "heroes/skills/skillRows.h"

namespace {

bool showsSkillEffects() {
    return SettingManager::getInstance().getSettingValue(SettingDefine::SKILL_EFFECTS) > 0;
}

} // namespace

void Strikes::attack(Fighter& attacker, bool lunges, const BaseSkillMainVo& skill, const std::vector<HitInfo>& hits) {
    if (pace::skipsAttacks())
        return endAttack();
    if (showsSkillEffects() && skill.attackId > 0)
        attacker.playCastClip(skill.attackId, attacker.sign == Fighter::MONSTER_ROW && skill.isTurn == 1);
    if (showsSkillEffects() && skill.bulletId > 0)
        fireBullets(attacker, skill.bulletId, hits);
    // This needs the tracks that fireBullets has just made: with bullets under way the lunge gets
    // no callback, so that the attack doesn't end twice.
    attacker.motion.lunge(lunges ? attacker.sign : 0, tracks.empty() ? Handler<>(this, &Strikes::endAttack) : nullptr);
}

void Strikes::fireBullets(const Fighter& attacker, int bulletId, const std::vector<HitInfo>& hits) {
    const Point from = attacker.bulletPoint();
    for (const HitInfo& hit : hits) {
        const Fighter* target = fighters.find(hit.hitId);
        if (!target || hit.isFenDan)
            continue;
        const Point to = target->bulletPoint();
        // A target exactly level with the attacker on either axis gets no bullet.
        if (to.x == from.x || to.y == from.y)
            continue;
        tracks.push_back(make<BulletTrack>());
        tracks.back()->start(*bulletLayer, {.effectId = bulletId, .from = from, .to = to, .seconds = pace::seconds(1)},
                             {this, &Strikes::endAttack});
    }
}

void Strikes::endAttack() {
    // Dropping the other tracks here lets several bullets give one signal between them.
    stopBullets();
    MinorDispatcher::simpleDispatch(SceneEvent::END_A_ATTACK);
}

void Strikes::hit(Fighter& target, int damage, int clipId) {
    // The last shake's callback may clear the under-attack mark, so it has to run before the mark
    // is set below.
    target.motion.finish();
    const bool hasClip = showsSkillEffects() && clipId > 0;
    if (hasClip)
        target.playHitClip(clipId);
    if (damage < 0 && showsSkillEffects())
        target.markUnderAttack(true);

    const Handler<> endHit{&target, [&target, hasClip] {
                               if (!hasClip)
                                   target.markUnderAttack(false);
                               MinorDispatcher::simpleDispatch(SceneEvent::END_A_HIT);
                           }};
    if (damage < 0 && !pace::isHurried())
        target.motion.shake(target.sign, endHit);
    else
        endHit();
}
