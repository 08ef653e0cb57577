// A party during one battle: who can act or be struck, and which skills they choose.
#pragma once

#include "net/records/battle.h"
#include "practice/fight/Combatant.h"

namespace fight {

using Orders = std::vector<CCMD2101Info>;

struct Camp {
    Camp(const Party& party, int number);

    std::vector<Combatant*> standing(); // of the team: mates are never struck
    bool isDown() const;

    // At a round's start, in the order of acting. Without orders, and for mates, the highest ready slot is taken.
    std::vector<Combatant*> chooseSkills(const Orders* orders, bool withMates);
    void coolDown();

    Party asItStands() const;

    Party atFirst;
    int number; // its team number in the records
    int anger;
    std::vector<Combatant> team, mates;
};

} // namespace fight
