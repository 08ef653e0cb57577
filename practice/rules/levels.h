// An account's level and experience, for every rule that raises them.
// Each change is pushed to the client, and each level left behind pays its energy.
#pragma once

class Session;

namespace levels {

void raise(Session& session, int count);
void gainExperience(Session& session, int gain);

} // namespace levels
