// A party as the records of runs and battles list it.
#pragma once

#include "net/records/run.h"
#include "practice/fight/Party.h"

namespace fight {

void addUnits(SCMD2100& record, const Party& party, int teamNumber); // with its name and its aura
List<SCMD20000Init> attendersOf(const std::vector<Fighter>& heroes);
List<SCMD20000EventBlood> bloodsOf(const Party& party);

} // namespace fight
