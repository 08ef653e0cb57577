// The picker's one line about a mode's choice: the team's cost, the experience of the food, what a hero still needs.
#pragma once

#include "core/color/colorMarkup.h"

std::vector<TextSegment> choiceSummary(int mode); // empty where there is nothing to say
