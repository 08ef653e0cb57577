// An account's progress in the stages. It stands in the account's state; each change is pushed to the client.
// A stage outside every area is a hidden one.
#pragma once

#include "practice/game/hooks.h"

#include <optional>

namespace stages {

std::optional<int> rateOf(Session& session, int copyId); // the best so far; nothing while the stage is closed
void open(Session& session, int copyId);                 // unless it is open

} // namespace stages

using OnAreaCleared = Hook<struct AreaCleared>; // its last stage has been won, and the result is about to be told
