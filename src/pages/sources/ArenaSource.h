// What the main screen asks about the arena. The arena's model derives from it and provides itself at start;
// until then the arena has not started.
#pragma once

#include "core/Source.h"

class ArenaSource : public Source<ArenaSource> {
public:
    static bool isStartArena() { return provider() && provider()->hasStarted(); }
    // The player has a rank in it.
    static bool hasCompetency() { return provider() && provider()->isRanked(); }

protected:
    virtual bool hasStarted() const = 0;
    virtual bool isRanked() const = 0;
};
