/*
 * Works out what a fighter does in a battle, leaving chance to the caller. Attack and defence are
 * first adjusted for buffs, and damage, healing and lasting effects build on them. The results
 * change nobody until changeHealth is called.
 */
#include "practice/fight/Combatant.h"

#include "engine/base/saturated.h"

#include <algorithm>

namespace fight {

namespace {

constexpr int attackUpPercent = 130, defenceDownPercent = 60;
constexpr int tickPower = 30; // of poison and regeneration

std::int64_t attackOf(const Combatant& fighter) {
    return std::int64_t(fighter.attack) * (fighter.buffs.contains(Buff::attackUp) ? attackUpPercent : 100) / 100;
}

std::int64_t defenceOf(const Combatant& fighter) {
    return std::int64_t(fighter.defence) * (fighter.buffs.contains(Buff::defenceDown) ? defenceDownPercent : 100) / 100;
}

} // namespace

Combatant::Combatant(const Fighter& fighter) : Fighter(fighter) {
    slots.resize(slotCount); // one from a file may have fewer
    for (int slot = 0; slot < slotCount; ++slot)
        if (slots[slot].skill != 0)
            cooldowns[slot] = Skill::of(slots[slot].skill).firstCooldown;
}

int Combatant::powerOf(int slot) const {
    // Each talent point adds a tenth: power 150 with talent 2 gives 180.
    return Skill::of(slots[slot].skill).power * (10 + slots[slot].talent) / 10;
}

int Combatant::damageTo(const Combatant& target, int power) const {
    const std::int64_t force = attackOf(*this);
    // Attack equal to defence gives the attack itself at 100 per cent: 200 * 200 / 400 * 2 = 200.
    // The test for 0 also keeps the division from having a zero divisor.
    return force <= 0 ? 0 : saturated(force * force / (force + defenceOf(target)) * 2 * power / 100);
}

int Combatant::healing(int power) const {
    return saturated(attackOf(*this) * power / 100);
}

Combatant::Lasting Combatant::lastingEffectOf(const Skill& skill) const {
    // 1 for regeneration, -1 for poison and 0 for other buffs, which then only last.
    const int sign = (skill.buff == Buff::regeneration) - (skill.buff == Buff::poison);
    return {skill.rounds, sign * healing(tickPower)};
}

int Combatant::changeHealth(int change) {
    // Where hp is already above maxHp, the upper bound is 0, so healing does not lower it.
    const int trueChange = std::clamp(change, -hp, std::max(maxHp - hp, 0));
    hp += trueChange;
    return trueChange;
}

} // namespace fight
