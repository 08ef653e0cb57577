/*
 * Translates unit records into the battle's own unit type. The values common to all units of a
 * battle record are copied in one place, and each kind of unit then adds its own: own heroes a
 * name and skills, monsters a level deviation, enemy heroes an account and a name.
 */
#include "battle/fight/battleUnits.h"

#include "engine/base/chance.h"
#include "heroes/roster/YLStartManager.h"

namespace {

BattleCondition unitOf(const SCMD2100Init& unit) {
    return {.battleId = unit.b_battleId,
            .cfgId = unit.c_cfgId.value,
            .hp = unit.d_hp,
            .maxHp = unit.g_maxHp,
            .lev = unit.f_lev.value,
            .advan_lv = unit.h_advanLv.value};
}

BattleCondition asOwnHero(BattleCondition hero, const std::vector<SCMD2100InitSkill>& skills) {
    if (const MercInitCfgVo* row = YLStartManager::getInstance().getMercInitCfgVo(hero.cfgId))
        hero.name = row->name;
    // The record's order is kept because a skill's position is its slot: the first entry becomes
    // slot 1 in the selection.
    for (const SCMD2100InitSkill& skill : skills)
        hero.skills.push_back(skill.a_id.value);
    return hero;
}

} // namespace

BattleCondition battleUnits::ownHero(const SCMD20000Init& hero) {
    return asOwnHero({.battleId = hero.a_Id,
                      .cfgId = hero.b_cfgId.value,
                      .hp = hero.c_hp,
                      .maxHp = hero.e_maxHp,
                      .lev = hero.d_lev.value,
                      .advan_lv = hero.f_advanLv.value},
                     hero.g_skills);
}

BattleCondition battleUnits::ownHero(const SCMD2100Init& hero) {
    return asOwnHero(unitOf(hero), hero.i_skills);
}

BattleCondition battleUnits::monster(const SCMD2100Init& unit) {
    BattleCondition monster = unitOf(unit);
    // Moves a draw below 3 down by one, so 0 gives -1 and 2 gives 1. It is drawn anew for each
    // conversion, so converting the same record twice may give different values.
    monster.levelDeviation = int(chance::below(3)) - 1;
    return monster;
}

BattleCondition battleUnits::enemyHero(const SCMD2100Init& hero, const std::vector<SCMD2100Name>& accounts) {
    BattleCondition unit = unitOf(hero);
    unit.accountId = hero.e_accountId;

    YLStartManager& roster = YLStartManager::getInstance();
    const MercInitCfgVo* row = roster.getMercInitCfgVo(unit.cfgId);
    if (!row)
        return unit;
    unit.name = row->name;
    // The template's name is set first and stays when no account in the list matches. Other heroes
    // keep it in any case.
    if (roster.isMainHero(*row))
        for (const SCMD2100Name& account : accounts)
            if (account.a_accountId == unit.accountId)
                unit.name = account.b_name;
    return unit;
}
