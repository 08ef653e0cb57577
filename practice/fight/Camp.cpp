/*
 * Holds one side of a battle and settles who acts with which skill. At a round's start the living
 * choose in team order, and one Allowance shared by the whole side gives out the fourth slot and
 * the ultimate, first come, first served. The actors are pointers into team and mates, so neither
 * vector may grow or shrink during a round.
 */
#include "practice/fight/Camp.h"

#include <algorithm>
#include <utility>

namespace fight {

namespace {

// A side has one fourth-slot skill and one ultimate a round.
struct Allowance {
    bool fourth = true, ultimate = false;

    int choose(const Combatant& fighter, const Orders* orders) {
        // take stands last because it spends the allowance; a fighter that is not ready or has no
        // such order must not use it up.
        for (int slot = ultimateSlot; slot > plainSlot; --slot)
            if (fighter.isReady(slot) && (!orders || isOrdered(fighter, slot, *orders)) && take(slot))
                return slot;
        return plainSlot;
    }

    bool take(int slot) { return slot < fourthSlot || std::exchange(slot == fourthSlot ? fourth : ultimate, false); }

    static bool isOrdered(const Combatant& fighter, int slot, const Orders& orders) {
        const auto order = std::ranges::find(orders, fighter.id, &CCMD2101Info::a_role_id);
        // An order counts only if it names the skill in this very slot. If no slot fits, the
        // fighter falls back to the plain one.
        return order != orders.end() && order->b_skill == fighter.slots[slot].skill;
    }
};

} // namespace

Camp::Camp(const Party& party, int number)
    : atFirst(party), number(number), anger(party.anger), team(party.team.begin(), party.team.end()),
      mates(party.mates.begin(), party.mates.end()) {}

std::vector<Combatant*> Camp::standing() {
    std::vector<Combatant*> living;
    for (Combatant& fighter : team)
        if (fighter.isAlive())
            living.push_back(&fighter);
    return living;
}

// An empty team counts as down.
bool Camp::isDown() const {
    return std::ranges::none_of(team, &Fighter::isAlive);
}

std::vector<Combatant*> Camp::chooseSkills(const Orders* orders, bool withMates) {
    Allowance allowance{.ultimate = anger >= fullAnger};
    std::vector<Combatant*> actors = standing();
    for (Combatant* fighter : actors)
        fighter->chosenSlot = allowance.choose(*fighter, orders);
    if (!withMates)
        return actors;

    allowance.ultimate = false; // a mate must not spend the anger that the player is saving
    for (Combatant& mate : mates) {
        mate.chosenSlot = allowance.choose(mate, nullptr);
        actors.push_back(&mate);
    }
    return actors;
}

// Runs at the end of the same round in which a cooldown was set: 1 is ready again next round, 2
// misses one.
void Camp::coolDown() {
    for (std::vector<Combatant>* group : {&team, &mates})
        for (Combatant& fighter : *group)
            for (int& rounds : fighter.cooldowns)
                rounds = std::max(rounds - 1, 0);
}

Party Camp::asItStands() const {
    Party party = atFirst;
    party.anger = anger;
    // This keeps only the Fighter part, so cooldowns and buffs end with the battle. The mates stay
    // as they came.
    party.team.assign(team.begin(), team.end());
    return party;
}

} // namespace fight
