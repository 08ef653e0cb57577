/*
 * Drives the renderers, the two timer handlers and the delayed callbacks from the native stage's
 * frame event. Each native frame counts one tick; the time by which frames run late is gathered in
 * lateness and paid back in further ticks, which call the compensation timer and count a frame but
 * leave out the renderers and the timer trigger. Delayed callbacks are kept by the frame number at
 * which they are due.
 */
#include "core/time/GlobalEnterFrame.h"

#include "core/time/RenderManage.h"
#include "engine/app/Engine.h"
#include "engine/base/singleton.h"
#include "engine/loop/EventLoop.h"

#include <algorithm>

namespace {

constexpr double frameTime = 1000.0 / Engine::frameRate;

Millis lessOneFrame(Millis time) {
    return static_cast<Millis>(static_cast<double>(time) - frameTime);
}

} // namespace

GlobalEnterFrame& GlobalEnterFrame::getInstance() {
    static auto& instance = forever(new GlobalEnterFrame);
    return instance;
}

void GlobalEnterFrame::startTimer() {
    running = true;
    previousFrameTime = EventLoop::getInstance().now();
    lateness = 0;
    Engine::getInstance().nativeStage().addFrameListener({this, &GlobalEnterFrame::onNativeFrame});
}

// The frame counter and the waiting callbacks stay, so they go on from there after a restart.
void GlobalEnterFrame::stop() {
    running = false;
    Engine::getInstance().nativeStage().removeFrameListener({this, &GlobalEnterFrame::onNativeFrame});
}

void GlobalEnterFrame::setTimerTrigger(Handler<> function) {
    timerTrigger = std::move(function);
    if (!running)
        startTimer();
}

void GlobalEnterFrame::setCompensationTimer(Handler<> function) {
    compensationTimer = std::move(function);
    if (!running)
        startTimer();
}

void GlobalEnterFrame::onNativeFrame() {
    RenderManage::getInstance().enterFrameHandler();
    timerTrigger();
    compensationTimer();

    const Millis now = EventLoop::getInstance().now();
    // Early frames lower the lateness again, so they offset late ones.
    lateness += lessOneFrame(now - std::exchange(previousFrameTime, now));
    countFrame();
    // If a frame should take 20 ms and took 65, the lateness grows by 45. From zero, that makes
    // two catch-up ticks and leaves 5 for later frames.
    while (static_cast<double>(lateness) >= frameTime) {
        lateness = lessOneFrame(lateness);
        compensationTimer();
        countFrame();
    }
}

void GlobalEnterFrame::countFrame() {
    // The counter goes up first, so a running callback sees its own frame as the current one.
    executeFrameDelayCallBack(++frameCounter);
}

int GlobalEnterFrame::currentFrame() {
    return getInstance().frameCounter;
}

int GlobalEnterFrame::addFrameDelayCallBack(int delay, Handler<> callback) {
    // A delay of at least 1 keeps a callback that adds itself again out of the list being run,
    // which would otherwise never become empty.
    const int frame = currentFrame() + std::max(delay, 1);
    getInstance().callbacks[frame].push_back(std::move(callback));
    return frame;
}

void GlobalEnterFrame::deleteFrameDelayCallBack(int frame, const Handler<>& callback) {
    auto& callbacks = getInstance().callbacks;
    const auto due = callbacks.find(frame);
    if (due == callbacks.end())
        return;
    // Only the first equal callback goes. The map keeps its entry even when the list is empty,
    // which clearFrameDelayCallBack relies on while it walks the map.
    if (const auto found = std::ranges::find(due->second, callback); found != due->second.end())
        due->second.erase(found);
}

void GlobalEnterFrame::clearFrameDelayCallBack(const Handler<>& callback) {
    for (const auto& [frame, due] : getInstance().callbacks) {
        if (frame != currentFrame())
            deleteFrameDelayCallBack(frame, callback);
    }
}

// The list is looked up anew after each callback, which may have changed it.
void GlobalEnterFrame::executeFrameDelayCallBack(int frame) {
    auto& callbacks = getInstance().callbacks;
    for (auto due = callbacks.find(frame); due != callbacks.end() && !due->second.empty();
         due = callbacks.find(frame)) {
        // Taken off the list before it runs, so that it can add or delete callbacks without
        // disturbing its own call.
        const Handler<> callback = std::move(due->second.back());
        due->second.pop_back();
        EventLoop::getInstance().runEvent(callback);
    }
    callbacks.erase(frame);
}
