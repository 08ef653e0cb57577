// What the main screen tells the tutorial. The tutorial derives from it and provides itself at start;
// until then no step of it is waiting for a tap.
#pragma once

#include "core/Source.h"

class GuideSource : public Source<GuideSource> {
public:
    // While false, the running step ignores taps.
    static void setInteractiveEnable(bool enabled) {
        if (provider())
            provider()->takeTaps(enabled);
    }

protected:
    virtual void takeTaps(bool enabled) = 0;
};
