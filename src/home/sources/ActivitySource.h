// What the main screen asks about timed activities. The activity registry derives from it and provides itself at
// start; until then there is no activity.
#pragma once

#include <string>
#include <vector>

// An entry of the registry.
struct WelfareNoticeVo {
    int id = 0;
    std::string title, describe;
    int sub_icon = 0; // its picture on the home page; 0: none
    int endTime = 0;  // in seconds; 0: it has no end
};

class ActivitySource {
public:
    static bool activityIsBegin(int activityId);       // its preparation is over and its end is not
    static bool isActivityOpenById(int activityId);    // its end is still ahead, begun or not
    static void provide(const ActivitySource* source); // not owned; it withdraws itself when it ends

    static bool holds(int activityId);                   // whatever its times
    static std::vector<int> getHDOpenType();             // the ids of those that have not ended
    static std::vector<WelfareNoticeVo> getMainpageHD(); // those of them that have a picture

protected:
    virtual ~ActivitySource();
    virtual bool isRunning(int activityId) const = 0;
    virtual bool isNotEnded(int activityId) const = 0;
    virtual std::vector<WelfareNoticeVo> notices() const { return {}; }

private:
    static std::vector<WelfareNoticeVo> noticesNotEnded();
};
