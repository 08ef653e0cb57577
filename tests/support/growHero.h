// Gives an account's first hero that level, whatever his experience.
#pragma once

#include "practice/rules/heroes.h"

inline void growHero(Session& session, int level) {
    SCMD1500Info hero = heroes::all(session).front();
    hero.c_lv = level;
    heroes::change(session, hero);
}
