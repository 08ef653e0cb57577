// How a hero or a monster looks on its item of the copy screen, apart from its hit points.
#pragma once

#include "battle/fight/BattleCondition.h"

#include <cstdint>

struct UnitFace {
    std::string name{};
    std::uint32_t nameColor = 0xFFFFFF;
    std::string head{};                // the picture's path, or none
    int plateGrade = 1, ringGrade = 1; // star grades
    int rank = 0;                      // a hero's elite grade
    std::string mark{};                // of a boss or an elite monster, in the screen's atlas
    int career = 0;                    // an index of `Global::CAREER_ICON`
    int advance = 0;
};

UnitFace heroFace(const BattleCondition& hero); // of either side
UnitFace monsterFace(const BattleCondition& monster);

// At most 1 from the table's; bosses that many players fight, the cave and the runes keep it.
int shownMonsterLevel(const BattleCondition& monster, int copyType);
