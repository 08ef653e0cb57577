/*
 * Hands a walk over, from where it stands, to the client's own main loop with a real GPU and a
 * running clock. A frame listener then paces the frames and asks the callback when to stop.
 */
#include "live/LiveWalk.h"

#include "engine/app/Application.h"
#include "engine/loop/SideWork.h"

#include <chrono>
#include <thread>

namespace {

constexpr Millis timeToSettle = 10'000; // a new device loads every picture again, and a busy machine takes its time

// Goes on from where another stands.
class RunningClock : public Clock {
public:
    explicit RunningClock(const Clock& before) : time(before.now()), wall(before.wallTime()) {}

    Millis now() const override { return time + running.now(); }
    Millis wallTime() const override { return wall + running.now(); }

private:
    Millis time, wall;
    SystemClock running;
};

} // namespace

void LiveWalk::live(const std::function<bool()>& look) {
    useRealGpu();
    SideWork::getInstance().holdsTheLoop = false;
    loop.setClock(std::make_shared<RunningClock>(*clock));

    Application& application = Application::getInstance();
    // Read after the clock was replaced, so the wait is counted on the running one.
    const Millis start = loop.now() + timeToSettle;
    // Sleeps only for what is left: with a `frameTime` of 50, a frame that took 30 ms waits 20
    // more, and one that took 60 doesn't wait. `began` is set after the sleep, so a late frame is
    // not made up for by shorter ones.
    const auto endFrame = [&, began = std::chrono::steady_clock::now()]() mutable {
        std::this_thread::sleep_until(began + std::chrono::milliseconds(frameTime));
        began = std::chrono::steady_clock::now();
        if (loop.now() >= start && look())
            application.exit();
    };
    engine.nativeStage().addFrameListener({this, endFrame});
    application.run();
}
