/*
 * Turns the playback's calls into motions, clips, names, numbers and icons on the copy screen. A
 * battle id is looked up among the fighters, a skill or buff id in the tables; an ordinary attack
 * or a hit then goes to strikes, an ultimate skill to ultimate. An attack or a hit that cannot be
 * shown dispatches its end signal at once, so that whoever waits for it goes on. An attack has to
 * come before its hits, because it leaves in isMonsterAttack the side that struck.
 */
#include "battle/effects/BattleEffects.h"

#include "battle/effects/pace.h"
#include "battle/fight/BattleConditionMgr.h"
#include "battle/run/MSSceneManger.h"
#include "battle/run/MinorDispatcher.h"
#include "battle/run/SceneType.h"
#include "core/assets/heroPictures.h"
#include "core/log/SLOG.h"
#include "core/tables/EntryMgr.h"
#include "engine/base/numbers.h"
#include "heroes/roster/YLStartManager.h"
#include "heroes/skills/SkillMgr.h"

namespace {

// The first is the id of a system value, the other two are what it may hold: 1 shows the skill
// names of friends, 2 those of both sides.
constexpr int skillNamesValue = 111, namesOfFriends = 1, namesOfAll = 2;
// Both ends belong to the range: a hero whose zhuanzhi is 2 or 7 lunges, one with 3 to 6 does not.
constexpr int firstCareerWithoutLunge = 3, lastCareerWithoutLunge = 6;

// Null for a monster.
const MercInitCfgVo* heroTemplateOf(int battleId) {
    if (runningBattle().getYLType(battleId) == BattleConditionMgr::MONSTER)
        return nullptr;
    return YLStartManager::getInstance().getMercInitCfgVo(runningBattle().getCondition(battleId)->cfgId);
}

UltimateShow::Star starOf(int battleId) {
    const MercInitCfgVo* hero = heroTemplateOf(battleId);
    // A monster, or a hero without a row, gives a default star.
    if (!hero)
        return {};
    return {runningBattle().getCondition(battleId)->name, heroPictures::whole(hero->resId)};
}

bool lunges(int battleId) {
    const MercInitCfgVo* hero = heroTemplateOf(battleId);
    return !hero || hero->zhuanzhi < firstCareerWithoutLunge || hero->zhuanzhi > lastCareerWithoutLunge;
}

bool showsName(const BaseSkillMainVo& skill, bool isFriend) {
    // A missing system value counts as 0, and then a name shows only if the skill's own row asks
    // for it.
    const double whose = parseNumber(EntryMgr::getInstance().getSysValue(skillNamesValue).value_or("0"));
    return skill.isShowYlName() || whose == namesOfAll || (whose == namesOfFriends && isFriend);
}

} // namespace

// The order of adding is the order on the screen, and members are made in the order of the header,
// so overEffectLayer exists before fighters puts its names there, and fighters before strikes and
// buffs refer to it.
BattleEffects::BattleEffects(BaseView& screen, UnitItems& items)
    : bulletLayer(screen.skin()->add<Sprite>()), numbers(screen.skin()->add<DamageNumbers>()),
      ultimateLayer(screen.skin()->add<Sprite>()), overEffectLayer(screen.skin()->add<Sprite>()),
      fighters(screen, items, *overEffectLayer), ultimate(screen, *ultimateLayer), angerBar(screen),
      skillBar(screen, items.heroes(), angerBar, overEffectLayer) {
    bulletLayer->touchable = numbers->touchable = overEffectLayer->touchable = false;
    // A unit whose item turns grey loses its buffs from the list too, so a later redraw does not
    // bring them back.
    items.greyed.add({&buffs, &BuffIcons::clear});
}

void BattleEffects::enterFight() {
    fighters.placeRows(skillBar.isUp());
    // The buffs are kept by unit, and a unit may now stand in another item than before.
    buffs.redrawAll();
}

void BattleEffects::exitFight() {
    skillBar.hide();
    fighters.placeRows(false);
}

void BattleEffects::showSkillItem() {
    fighters.placeRows(true);
    skillBar.show();
}

void BattleEffects::playAttackEffect(int attackerId, int skillId, const std::vector<HitInfo>& hits) {
    Fighter* attacker = fighters.find(attackerId);
    const BaseSkillMainVo* skill = SkillMgr::getInstance().getSkillMainVo(skillId);
    // This is set before the early return, so the hits of an attack that cannot be shown still
    // find the right side; an unknown attacker counts as no monster.
    isMonsterAttack = attacker && attacker->sign == Fighter::MONSTER_ROW;
    if (!attacker)
        SLOG::DEBUG("why do you attack the null obj ?");
    if (!attacker || !skill)
        return MinorDispatcher::simpleDispatch(SceneEvent::END_A_ATTACK);

    if (const bool isFriend = runningBattle().isFriend(attackerId); !pace::isHurried() && showsName(*skill, isFriend))
        attacker->showName(skill->skillName, skill->isShowName, isFriend);

    if (skill->type != BaseSkillMainVo::ULTIMATE)
        strikes.attack(*attacker, lunges(attackerId), *skill, hits);
    else if (skill->aoyiEffect > 0)
        ultimate.play(*attacker, skillId, starOf(attackerId));
    else
        MinorDispatcher::simpleDispatch(SceneEvent::END_A_ATTACK);
}

void BattleEffects::playHitEffect(int targetId, int damage, int skillId, bool isFenDan) {
    Fighter* target = fighters.find(targetId);
    if (!target)
        return MinorDispatcher::simpleDispatch(SceneEvent::END_A_HIT);
    const BaseSkillMainVo* skill = SkillMgr::getInstance().getSkillMainVo(skillId);
    // At a hurried pace, a hit of 0 from one monster on another plays no clip.
    const bool isQuiet = damage == 0 && isMonsterAttack && target->sign == Fighter::MONSTER_ROW && pace::isHurried();
    // A damage below 0 keeps the clip in every case: with isFenDan set, -50 passes the skill's
    // showId, while 50 passes 0.
    const bool hasClip = skill && (damage < 0 || (!isFenDan && !isQuiet));
    strikes.hit(*target, damage, hasClip ? skill->showId : 0);
}

void BattleEffects::playBloodEffect(int targetId, int value, NumberStyle style) {
    if (const Fighter* target = fighters.find(targetId))
        numbers->play(target->headTop(), value, style);
    else
        SLOG::DEBUG("why do you hit the null obj ?");
}

void BattleEffects::playBuffEffect(int ownerId, int buffId, int key) {
    // The buff is noted before the owner is looked up, so a unit without an item has it when a
    // later redraw finds one.
    buffs.add(ownerId, buffId, key);
    Fighter* owner = fighters.find(ownerId);
    const SkillBuffInfo* buff = SkillMgr::getInstance().getBuffCfg(buffId);
    if (owner && buff && !pace::isHurried())
        owner->showName(buff->buffName, buff->showFlag, runningBattle().isFriend(ownerId));
}

// The fighters are cleared before exitFight, because placing the rows finishes any motion still
// under way, and here motions are to be cancelled.
void BattleEffects::clear() {
    ultimate.cancel();
    strikes.stopBullets();
    for (Fighter& fighter : fighters)
        fighter.clear();
    numbers->clear();
    buffs.clearAll();
    angerBar.clear();
    exitFight();
}

void BattleEffects::updateAnger(double anger, int maxAnger) {
    const MSSceneManger& stages = MSSceneManger::getInstance();
    angerBar.update(anger, maxAnger, !stages.isSpecialType(SceneType::WORLD_BOSS, stages.sceneId));
    skillBar.updateAnger();
}
