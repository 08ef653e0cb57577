// What a party wins in a copy.
#pragma once

#include "battle/run/stageRows.h"
#include "net/records/run.h"
#include "practice/rules/Dice.h"

#include <map>

namespace fight {

struct Loot {
    void addMonsters(int groupId, int percent);
    void addDrops(int copyId, Dice& dice); // of a won run: the row's first item for sure, all else by chance
    SCMD20000Event gather(const Collection& place, Dice& dice); // the event shows what was found

    int gold = 0, experience = 0;
    std::map<int, int> goods{}, heroes{}; // counts by item and by template
};

} // namespace fight
