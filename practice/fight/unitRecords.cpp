/*
 * Lists the fighters of a party as rows of the records: the units of a battle, the attenders of a
 * run and the hit points in an event.
 */
#include "practice/fight/unitRecords.h"

#include <utility>

namespace fight {

namespace {

List<SCMD2100InitSkill> skillsOf(const Fighter& fighter) {
    List<SCMD2100InitSkill> skills;
    // Empty slots are listed too, so that the place of a skill in the list is its slot.
    for (const Fighter::Slot& slot : fighter.slots)
        skills.push_back({slot.skill});
    return skills;
}

} // namespace

void addUnits(SCMD2100& record, const Party& party, int teamNumber) {
    // Mates borrowed from another account are listed under that one, and all others under the
    // party's own.
    const int matesAccount = party.matesAccount != 0 ? party.matesAccount : party.account;
    for (const auto& [group, account] : {std::pair(&party.team, party.account), {&party.mates, matesAccount}})
        for (const Fighter& unit : *group)
            record.b_inits.push_back(
                {0, unit.id, unit.cfgId, unit.hp, account, unit.level, unit.maxHp, unit.advance, skillsOf(unit)});
    if (!party.isMonsters())
        record.f_names.push_back({party.account, party.name, teamNumber});
    if (party.matesAccount != 0)
        record.f_names.push_back({party.matesAccount, party.matesName, teamNumber});
    // The aura is tied to the first unit of the team, so there must be one.
    if (party.aura != 0 && !party.team.empty())
        record.h_auras.push_back({party.account, party.team.front().id, party.aura});
}

List<SCMD20000Init> attendersOf(const std::vector<Fighter>& heroes) {
    List<SCMD20000Init> attenders;
    for (const Fighter& hero : heroes)
        attenders.push_back({hero.id, hero.cfgId, hero.hp, hero.level, hero.maxHp, hero.advance, skillsOf(hero)});
    return attenders;
}

// Covers the team alone; the mates are left out.
List<SCMD20000EventBlood> bloodsOf(const Party& party) {
    List<SCMD20000EventBlood> bloods;
    for (const Fighter& hero : party.team)
        bloods.push_back({hero.id, hero.hp});
    return bloods;
}

} // namespace fight
