// An account's level and experience, for every rule that raises them.
// Each change is pushed to the client, and each level left behind pays its energy.
#pragma once

#include "practice/game/hooks.h"

struct SCMD103;

namespace levels {

void raise(Session& session, int count);
void gainExperience(Session& session, int gain);
SCMD103 after(Session& session, int gain); // where that experience would lead; nothing changes

} // namespace levels

using OnLevelsGained = Hook<struct LevelsGained, int, int>; // the old level and the new, once the client has been told
