// What the reminders ask about free summons. The summon model derives from it and provides itself at start;
// until then none is pending.
#pragma once

#include "core/Source.h"

#include <vector>

class FreeSummonSource : public Source<FreeSummonSource> {
public:
    // For each kind that has free summons: when its next is due, in server seconds.
    static std::vector<double> times() { return provider() ? provider()->nextFreeSummons() : std::vector<double>(); }

protected:
    virtual std::vector<double> nextFreeSummons() const = 0;
};
