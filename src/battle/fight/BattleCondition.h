// One unit of a run or a battle, as a plain value.
#pragma once

#include <string>
#include <vector>

struct BattleCondition {
    int battleId = 0; // an own hero's is its hero id
    int cfgId = 0;    // a hero template, or a monster row
    int hp = 0;       // may fall below 0, or rise above the maximum
    int maxHp = 0;
    int accountId = 0; // of an enemy hero
    int lev = 0;
    int advan_lv = 0;
    int levelDeviation = 0;    // of the level that a monster shows from its table's
    std::string name{};        // empty for a monster
    std::vector<int> skills{}; // of the own side, in slot order

    bool isAlive() const { return hp > 0; }
    double healthShare() const; // from 0 to 1, as a bar shows it
};

// Units of the battle state, for use at once: the next record may replace them. Null is an empty place.
using BattleUnits = std::vector<const BattleCondition*>;
