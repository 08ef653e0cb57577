// The units that the server's records describe. A hero whose template is missing gets no name.
#pragma once

#include "battle/fight/BattleCondition.h"
#include "net/records/run.h"

namespace battleUnits {

BattleCondition ownHero(const SCMD20000Init& hero);
BattleCondition ownHero(const SCMD2100Init& hero);
BattleCondition monster(const SCMD2100Init& unit);

// Another player's main hero carries that player's name.
BattleCondition enemyHero(const SCMD2100Init& hero, const std::vector<SCMD2100Name>& accounts);

} // namespace battleUnits
