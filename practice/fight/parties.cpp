/*
 * Turns line-ups of heroes and groups of monsters into parties of fighters, and adjusts them by
 * percentages. A hero's numbers and skills are copied first; then the leader skill of the captain,
 * who stands first in the team, raises that team once. Scaling works on a finished party, so its
 * percentage multiplies what the leader skill has already changed.
 */
#include "practice/fight/parties.h"

#include "engine/base/saturated.h"
#include "practice/sampleTables.h"
#include "practice/stageTables.h"

namespace fight {

namespace {

struct LeaderRow {
    enum : int { attack = 1, defence, health, all };

    // With effect_id 2 and value 15 the defence gets 115 and the others 100; with effect_id 4 all
    // three get 115.
    int percentOf(int attribute) const { return 100 + (effect_id == attribute || effect_id == all ? value : 0); }

    int id = 0, effect_id = 0, value = 0;
};
BOOST_DESCRIBE_STRUCT(LeaderRow, (), (id, effect_id, value))

constexpr int auraBuffs = 10;              // plus the leader skill's effect
constexpr int firstPartnersHero = 900'001; // far above the account's own

void scale(std::vector<Fighter>& fighters, int attackPercent, int defencePercent, int healthPercent) {
    // The product is formed in 64 bits, as a large value times a percentage can leave the range of
    // int. The division cuts off: 333 at 115 per cent becomes 382.
    const auto raise = [](int& value, int percent) { value = saturated(std::int64_t(value) * percent / 100); };
    for (Fighter& fighter : fighters) {
        raise(fighter.attack, attackPercent);
        raise(fighter.defence, defencePercent);
        raise(fighter.hp, healthPercent);
        raise(fighter.maxHp, healthPercent);
    }
}

// A skill that the list of levels lacks still fills its slot, with level 0.
Fighter::Slot slotOf(const SCMD1501Info& values, Int16 skill) {
    const auto talent = std::ranges::find(values.p_skills_level, skill, &SCMD1501SkillLevel::a_skillId);
    return {skill.value, talent == values.p_skills_level.end() ? 0 : talent->b_level.value};
}

Fighter fighterOf(const heroes::Hero& hero) {
    const auto& [base, values] = hero;
    Fighter fighter{.id = static_cast<int>(base.a_mercId),
                    .cfgId = base.b_mercCfgId.value,
                    .level = base.c_lv.value,
                    .advance = base.i_advan_lv.value,
                    .attack = values.h_att,
                    .defence = values.i_def,
                    .hp = values.e_maxHp,
                    .maxHp = values.e_maxHp};
    // The ultimate comes from a field of its own, so the loop stops before its slot. A hero with
    // fewer skills leaves the slots between at their defaults.
    for (int slot = 0; slot < ultimateSlot && slot < std::ssize(values.o_skill); ++slot)
        fighter.slots[slot] = slotOf(values, values.o_skill[slot].a_skillId);
    fighter.slots[ultimateSlot] = slotOf(values, values.s_aoyi_skill);
    return fighter;
}

// Raises the team but not the mates. An unknown leader skill changes nothing and gives no aura;
// one with effect_id 4 gives aura 14.
void followCaptain(Party& party, int leaderSkill) {
    const LeaderRow* row = sampleTables::find("LoadJIT/leader_skill.xml", &LeaderRow::id, leaderSkill);
    if (!row)
        return;
    party.aura = auraBuffs + row->effect_id;
    scale(party.team, row->percentOf(LeaderRow::attack), row->percentOf(LeaderRow::defence),
          row->percentOf(LeaderRow::health));
}

} // namespace

Party partyOf(const heroes::LineUp& lineUp, int account, std::string name) {
    Party party{.account = account, .name = std::move(name)};
    std::ranges::transform(lineUp.team, std::back_inserter(party.team), fighterOf);
    std::ranges::transform(lineUp.mates, std::back_inserter(party.mates), fighterOf);
    if (!lineUp.team.empty())
        followCaptain(party, lineUp.team.front().values.r_lead_skill.value);
    return party;
}

Party partyOf(const cast::Player& player) {
    return partyOf(heroes::lineUpOf(player), player.id, player.name);
}

// The party takes the name of its first monster. Account and fighter ids are not set here and keep
// their defaults.
Party monsterParty(int groupId) {
    const auto rows = stageTables::monstersOf(groupId);
    Party party{.name = rows.front()->name};
    for (const MonsterVo* row : rows)
        party.team.push_back({.cfgId = row->id,
                              .level = row->lev,
                              .attack = row->offend,
                              .defence = row->deffend,
                              .hp = row->hp,
                              .maxHp = row->hp,
                              .slots = {{row->skill1}, {row->skill2}, {row->skill3}, {row->skill4}, {}}});
    return party;
}

Party withPartner(Party party, const Party& partner) {
    party.mates = partner.team;
    // New ids keep the partner's heroes apart from the party's own: three of them get 900001 to
    // 900003. What the partner's leader skill added stays in their numbers, but the party keeps
    // its own aura.
    for (int id = firstPartnersHero; Fighter & hero : party.mates)
        hero.id = id++;
    return party;
}

Party scaled(Party party, int percent) {
    scale(party.team, percent, percent, percent);
    scale(party.mates, percent, percent, percent);
    return party;
}

} // namespace fight
