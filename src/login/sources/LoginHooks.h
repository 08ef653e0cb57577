// What the session and the server's errors set off in later features. Each feature fills its handlers at start;
// until then nothing happens. One for the run.
#pragma once

#include "engine/base/Handler.h"

struct LoginHooks {
    static LoginHooks& getInstance();

    Handler<> openTreasureHunt;
};
