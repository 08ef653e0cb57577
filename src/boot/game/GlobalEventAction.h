// The one hook that runs before the game resumes in the foreground: the channel gets its turn first.
// It holds nothing.
#pragma once

#include "engine/base/Handler.h"

struct GlobalEventAction {
    static bool beforeActivity(const Handler<>& resume);
};
