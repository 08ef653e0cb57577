// What the alchemy's state and results come to, as plain functions.
#pragma once

#include "net/records/alchemy.h"

namespace alchemyRules {

int bonusGold(const SCMD2700& state);     // that the level adds to every try
double levelShare(const SCMD2700& state); // of the way to the next level; 1 at the last
std::string critWords(const SCMD2701BaoJiInfo& crit);

} // namespace alchemyRules
