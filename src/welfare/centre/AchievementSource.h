// What the welfare centre's badges ask about achievements. Their model derives from it and provides itself at start;
// until then there are none.
#pragma once

#include "core/Source.h"

class AchievementSource : public Source<AchievementSource> {
public:
    static int claimable() { return provider() ? provider()->claimableCount() : 0; }

protected:
    virtual int claimableCount() const = 0;
};
