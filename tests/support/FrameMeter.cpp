/*
 * Adds up processor time between resume() and pause(), and closes a frame at each native frame
 * event. endFrame() pauses and resumes within a running span, so its work is split between frames.
 */
#include "support/FrameMeter.h"

#include "engine/app/Engine.h"
#include "practice/game/servingTime.h"

#include <algorithm>

// The native frame event is the last that happens in a frame.
FrameMeter::FrameMeter() {
    Engine::getInstance().nativeStage().addFrameListener({this, &FrameMeter::endFrame});
}

void FrameMeter::restart() {
    counts = true;
    current = longest = sum = 0;
}

double FrameMeter::clientTime() {
    return 1000 * (servingTime::threadSeconds() - servingTime::seconds());
}

void FrameMeter::resume() {
    resumed = clientTime();
}

void FrameMeter::pause() {
    // Before the first restart() a span adds nothing.
    const double worked = counts ? clientTime() - resumed : 0;
    current += worked;
    sum += worked;
}

void FrameMeter::endFrame() {
    pause();
    longest = std::max(longest, current);
    current = 0;
    resume();
}
