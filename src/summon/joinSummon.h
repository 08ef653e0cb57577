// Enters the summons, their races, the hero exchange and the codex into the start-up.
#pragma once

void joinSummon();
