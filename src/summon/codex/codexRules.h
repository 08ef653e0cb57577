// What the two pages of combos list, in which order, and how far the player has come with them.
#pragma once

#include "heroes/roster/YLStartManager.h"
#include "summon/codex/codexRows.h"

namespace codexRules {

// Collection combos. A member counts in any grade.
bool isLit(const TuJianZuHeVo& combo);
std::vector<const TuJianZuHeVo*> collections(int group); // those with most members collected first, then by id
std::string collectionCount();                           // "3/10", whatever the group; empty until the server has told

// Team combos.
enum class TeamFilter { all = 1, strong, attack, health, other };

std::vector<ComboStanding> teamCombos(TeamFilter filter); // the active ones first, then those within reach
std::string teamComboCount();                             // those active or ready, of all

} // namespace codexRules
