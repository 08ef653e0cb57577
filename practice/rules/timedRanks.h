// The ranking of a timed activity, of the player and those of the cast who take part.
#pragma once

#include "net/records/ranks.h"

class Session;

namespace timedRanks {

SCMD1306Node rivalRow(int castId, int score);

// The best ten, and then the player's own row, even when he is among them. Nobody is ranked without a score, and of
// equal scores the earlier stands higher.
List<SCMD1306Node> of(Session& session, List<SCMD1306Node> rivals, int ownScore);

} // namespace timedRanks
