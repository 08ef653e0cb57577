// What the tab table asks about timed activities. The activity registry derives from it and provides itself at
// start; until then there is no activity.
#pragma once

#include "core/Source.h"

class ActivitySource : public Source<ActivitySource> {
public:
    // Its preparation is over and its end is not.
    static bool activityIsBegin(int activityId) { return provider() && provider()->isRunning(activityId); }
    // Its end is still ahead, begun or not.
    static bool isActivityOpenById(int activityId) { return provider() && provider()->isNotEnded(activityId); }

protected:
    virtual bool isRunning(int activityId) const = 0;
    virtual bool isNotEnded(int activityId) const = 0;
};
