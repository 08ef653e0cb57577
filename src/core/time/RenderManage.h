// Watches how long native frames take and steps whoever asks to be stepped in each.
// `GlobalEnterFrame` drives it; it lives for the whole run.
#pragma once

#include "engine/base/EventDispatcher.h"
#include "engine/base/Signal.h"
#include "engine/loop/Clock.h"

class RenderManage : public EventDispatcher {
public:
    static constexpr std::string_view OVER_FRAME_TIME = "OVER_FRAME_TIME_RenderManage"; // a frame of 100 ms or more

    static RenderManage& getInstance();

    void add(const Handler<>& step) { renderers.add(step); }
    void remove(const Handler<>& step) { renderers.remove(step); }

    void startRender();
    void stop() { running = false; }
    void enterFrameHandler();

    double diff() const;        // the latest frame's time in milliseconds
    double averageDiff() const; // over the last ten frames
    int scale() const;          // frames a second below the rate
    int frameDelay() const;     // milliseconds that an average frame takes too long

private:
    RenderManage();

    Signal<> renderers;
    std::vector<Millis> frameTimes;
    Millis previousStep = 0;
    bool running = false;
};
