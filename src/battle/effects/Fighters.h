// The twenty fighters of the copy screen, found by the battle id of the unit that each shows now, and their places.
#pragma once

#include "battle/effects/Fighter.h"
#include "battle/screen/UnitItems.h"

#include <deque>

class Fighters {
public:
    Fighters(const BaseView& screen, const UnitItems& items, Sprite& nameLayer);

    Fighter* find(int battleId); // among the heroes first; null for a unit without an item

    // The heroes' two rows and their auras make room for the skill bar, or take their places again.
    void placeRows(bool aboveSkillBar);

    auto begin() { return all.begin(); }
    auto end() { return all.end(); }

private:
    const BaseView& screen;
    const UnitItems& items;
    std::deque<Fighter> all; // the heroes first
};
