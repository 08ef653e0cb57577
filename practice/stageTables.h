// The stage tables of the sample pack, as the rules read them. Rows last for the run.
#pragma once

#include "battle/run/stageRows.h"

namespace stageTables {

// The columns of a copy's row that the client ignores.
struct CopyTerms {
    int id = 0;
    int next = 0;         // the stage that clearing it opens
    int alsoOpens = 0;    // a key-maze or a hidden stage
    int needsLevel = 0;   // to open
    int strength = 100;   // of its monsters, per cent
    int byHand = 0;       // 1: its last battle
    int openingStory = 0; // the first line of what is told at its start,
    int bossStory = 0;    // and before its last battle
    std::string discover; // how a hidden stage was found
};

const std::vector<CopyVo>& copies();
const CopyVo* copy(int id); // or null
CopyTerms termsOf(int copyId);

std::vector<SpecialMG> groupsIn(int copyId); // the last is the one that ends the run
std::vector<Collection> collectionsIn(int copyId);
CopyDrops dropsOf(int copyId);

std::vector<const MonsterVo*> monstersOf(int groupId); // throws for a group or a monster without a row

} // namespace stageTables
