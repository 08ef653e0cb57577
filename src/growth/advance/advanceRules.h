// The slots of a hero's advance, and what their tokens give.
#pragma once

#include "growth/advance/advanceRows.h"

struct SCMD1501Info;

namespace advanceRules {

constexpr int SLOTS = 8, TOKEN_TYPES = 8;
constexpr int EMPTY = 0;

struct Gain {
    int strength = 0, intelligence = 0, agility = 0;
};

// Of so many tokens of that level, with or without the bonus for completing it. `fix` may be null.
Gain gainOf(int tokens, bool completes, const YLAdvanceCfg& level, const YLAdvanceFixCfg* fix, int career);
void raise(SCMD1501Info& values, const Gain& gain);

int faceOf(int value); // what no reel can show is empty
std::string facePicture(int face);
bool spins(int face, int target, int neededType);

} // namespace advanceRules
