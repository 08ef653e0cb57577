// What a set bonus of emblems or gems adds to a hero of the battle team.
#pragma once

#include "emblems/setBonus/SetBonusTable.h"
#include "practice/rules/heroes.h"

namespace setBonus {

using LevelsWorn = std::vector<int> (*)(Session&, int mercId);

void addTo(heroes::Bonus& bonus, Session& session, const SCMD1500Info& hero, const SetBonusTable& table,
           LevelsWorn levelsWorn);

} // namespace setBonus
