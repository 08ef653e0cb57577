// What the inheritance asks about a hero's awakening. Its model derives from it and provides itself at start; until
// then no career awakens.
#pragma once

#include "core/Source.h"

class AwakeningSource : public Source<AwakeningSource> {
public:
    static bool isOpenTo(int career) { return provider() && provider()->awakens(career); }
    static int levelOf(int mercId) { return provider() ? provider()->highestLevel(mercId) : 0; }

protected:
    virtual bool awakens(int career) const = 0;
    virtual int highestLevel(int mercId) const = 0;
};
