// What other features know of the summons. Their model derives from it and provides itself at start.
#pragma once

#include "core/Source.h"

class SummonSource : public Source<SummonSource> {
public:
    static bool isLuckFull() { return provider() && provider()->hasFullLuck(); }

protected:
    virtual bool hasFullLuck() const = 0;
};
