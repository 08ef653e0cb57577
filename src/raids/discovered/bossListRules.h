// The state of a discovered boss, and the order of their list. `now` is in server seconds.
#pragma once

#include "net/records/bossRaids.h"

namespace bossListRules {

enum class State { alive, killed, expired };

State stateOf(const SCMD2207Node& boss, double now);

// Those with time left, the most hit points on top; then those that have run out, the other way round.
std::vector<SCMD2207Node> inOrder(std::vector<SCMD2207Node> bosses, double now);

} // namespace bossListRules
