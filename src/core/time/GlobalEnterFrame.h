// Counts native frames for the whole run and calls back at given frame numbers. When frames come late it adds
// catch-up ticks, so that whatever counts them keeps pace with real time.
#pragma once

#include "engine/base/Handler.h"
#include "engine/loop/Clock.h"

#include <map>
#include <vector>

class GlobalEnterFrame : public Owner {
public:
    static GlobalEnterFrame& getInstance();

    void startTimer(); // the time before it is never made up for
    void stop();

    // Both start a stopped driver.
    void setTimerTrigger(Handler<> function);      // once every native frame
    void setCompensationTimer(Handler<> function); // at catch-up ticks too

    static int currentFrame(); // native frames and catch-up ticks so far

    // Gives the frame that the callback waits for; a delay below 1 counts as 1. Those of one frame run last first.
    static int addFrameDelayCallBack(int delay, Handler<> callback);
    static void deleteFrameDelayCallBack(int frame, const Handler<>& callback);
    static void clearFrameDelayCallBack(const Handler<>& callback); // from every frame but the current one
    static void executeFrameDelayCallBack(int frame);

private:
    GlobalEnterFrame() = default;

    void onNativeFrame();
    void countFrame();

    bool running = false;
    Millis previousFrameTime = 0;
    Millis lateness = 0;
    int frameCounter = 0;
    Handler<> timerTrigger, compensationTimer;
    std::map<int, std::vector<Handler<>>> callbacks;
};
