// What other rules hear of a summon.
#pragma once

#include "practice/game/hooks.h"

using OnHeroSummoned = Hook<struct HeroSummoned, int>; // with its stars, for each hero of a paid or free summon
