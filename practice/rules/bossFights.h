// What the fights with all bosses of the raids share: a boss keeps its wounds, and a fight ends after five rounds.
#pragma once

#include "net/records/treasureHunt.h"
#include "practice/rules/runs.h"

namespace bossFights {

constexpr int coolDown = 30; // seconds

SCMD5400Member playerOf(Session& session); // his name, head and level

int fullHealth(int monsterGroup);
fight::RunPlan plan(Session& session, const CopyVo& copy, int monsterGroup, int health);
int damageOf(const fight::Run& run);

// Each refuses the request when it says no.
[[nodiscard]] bool isRested(Session& session, int readyAt);
[[nodiscard]] bool payToClear(Session& session, int& readyAt, int diamonds);

} // namespace bossFights
