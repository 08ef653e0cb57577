// An account's progress in the stages. It stands in the account's state; each change is pushed to the client.
#pragma once

#include <optional>

class Session;

namespace stages {

std::optional<int> rateOf(Session& session, int copyId); // the best so far; nothing while the stage is closed
void open(Session& session, int copyId);                 // unless it is open

} // namespace stages
