// The welfare box, for every rule that sends the player something to be taken later.
#pragma once

#include "practice/rules/rewards.h"

namespace parcels {

// An item, a hero, diamonds, crystals, gold or the team's experience; any other type throws. It is pushed to the
// client.
void add(Session& session, const Reward& reward, std::string_view from);

} // namespace parcels
