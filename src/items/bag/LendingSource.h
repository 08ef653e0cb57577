// Whether a hero is lent to another player. The guild model derives from it and provides itself at start;
// until then no hero is lent.
#pragma once

#include "core/Source.h"

class LendingSource : public Source<LendingSource> {
public:
    static bool isLent(int mercId) { return provider() && provider()->secondsOnLoan(mercId) > 0; }

protected:
    virtual int secondsOnLoan(int mercId) const = 0;
};
