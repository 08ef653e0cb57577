// A fighter during one battle: its cooldowns, its buffs and what it means to do in this round.
#pragma once

#include "practice/fight/Party.h"
#include "practice/fight/Skill.h"

#include <map>

namespace fight {

struct Combatant : Fighter {
    struct Lasting {
        int turns = 0;        // of its carrier
        int healthChange = 0; // after each of them
    };

    explicit Combatant(const Fighter& fighter);

    bool isReady(int slot) const { return slots[slot].skill != 0 && cooldowns[slot] == 0; }
    int powerOf(int slot) const; // per cent, with the talent

    // Without chance: neither spread nor critical hit.
    int damageTo(const Combatant& target, int power) const;
    int healing(int power) const;
    Lasting lastingEffectOf(const Skill& skill) const;

    int changeHealth(int change); // gives the true change

    std::array<int, slotCount> cooldowns{};
    std::map<Buff, Lasting> buffs;
    int chosenSlot = plainSlot;
};

} // namespace fight
