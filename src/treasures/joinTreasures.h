// Enters the treasures, the runes, the fairies and the awakening into the start-up.
#pragma once

void joinTreasures();
