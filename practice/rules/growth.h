// What the rules that let a hero grow have in common.
#pragma once

#include "heroes/roster/MercInitCfgVo.h"
#include "net/records/heroes.h"
#include "net/records/run.h"
#include "net/records/training.h"
#include "practice/fight/Party.h"
#include "practice/game/hooks.h"

namespace growth {

// Others may use it up: one of no line-up, not lent, and not the player's own. Most uses spare a locked one too.
bool isSpare(Session& session, const SCMD1500Info& hero);

const MercInitCfgVo& kindOf(const SCMD1500Info& hero); // throws for a template that the sample lacks
int killExp(int star, int level);                      // what such a hero is worth as food

void gainExperience(SCMD1500Info& hero, int experience); // what would pass its cap is lost

// Each of the team that has fought gains all of it, and the client is told. Gives those that have risen.
List<SCMD2003YLLevUp> teach(Session& session, const fight::Party& party, int experience);

// As `heroes::change`; a hero that has grown too dear for the battle team leaves it.
void changeWithinTeamCost(Session& session, SCMD1500Info hero);

} // namespace growth

// An inheritance is paid for: a feature passes on its own share of the giver (skills, talents). The roster goes out
// next.
using OnInheritance = Hook<struct Inheritance, const CCMD1541&>;
