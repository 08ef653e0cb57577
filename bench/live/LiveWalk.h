// A walk whose end is lived through: the client's own main loop, the system's clock and real drawing. The benchmarks
// run these, each in a process of its own, for the figures that they record; no test judges by them.
#pragma once

#include "Walk.h"

class LiveWalk : public Walk {
protected:
    // From where the walk stands. Once all is drawn, `look` is called after each frame; true ends the walk.
    void live(const std::function<bool()>& look);

    Millis frameTime = 0; // each frame takes at least so long, as on a slow machine
};
