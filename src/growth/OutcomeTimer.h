// Waits for a success to be played before it is told. A controller holds it, so that the player may leave the page
// meanwhile, but not the game.
#pragma once

#include "engine/loop/Timer.h"
#include "login/session/whenLoggedOut.h"

class OutcomeTimer : public Timer {
public:
    OutcomeTimer() { whenLoggedOut({this, &Timer::stop}); }
};
