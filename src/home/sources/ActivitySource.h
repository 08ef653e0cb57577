// What the tab table asks about timed activities. The activity registry derives from it and provides itself at
// start; until then there is no activity.
#pragma once

class ActivitySource {
public:
    static bool activityIsBegin(int activityId);       // its preparation is over and its end is not
    static bool isActivityOpenById(int activityId);    // its end is still ahead, begun or not
    static void provide(const ActivitySource* source); // not owned; it withdraws itself when it ends

protected:
    virtual ~ActivitySource();
    virtual bool isRunning(int activityId) const = 0;
    virtual bool isNotEnded(int activityId) const = 0;
};
