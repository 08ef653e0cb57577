// What the entries of a battle's timeline do: to the battle state, to the units' items and to the report.
#pragma once

#include "battle/fight/BattleReport.h"
#include "net/records/battle.h"

namespace battleChanges {

// The items of the units that it hits are left for the moment when the hits land.
void apply(const BattleAction& action, BattleReport& report);
void apply(const BuffDamage& tick, BattleReport& report);
void apply(const SCMD2100ON& notice);

void showAnger();

} // namespace battleChanges
