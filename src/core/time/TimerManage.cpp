#include "core/time/TimerManage.h"

#include "core/time/GlobalEnterFrame.h"
#include "engine/app/Engine.h"
#include "engine/base/numbers.h"
#include "engine/base/singleton.h"
#include "engine/loop/EventLoop.h"

#include <algorithm>

// Timers of one kind. A removed timer is only marked, so that a pass can go on over the list; the next pass drops it.
class TimerManage::Timers {
public:
    bool has(const HandlerBase& function) const {
        return function && std::ranges::count(timers, function, &Timer::function) > 0;
    }

    void start(const HandlerBase& function, Handler<> call, double period) {
        remove(function);
        timers.push_back({function, std::move(call), period});
    }

    void remove(const HandlerBase& function) {
        if (const auto timer = std::ranges::find(timers, function, &Timer::function); timer != timers.end())
            timer->function = {};
    }

    // A timer added during the pass waits for the next. One that fails does not keep the others from their turn.
    void pass(double amount) {
        std::erase_if(timers, [](const Timer& timer) { return !timer.function; });
        for (std::size_t i = 0, count = timers.size(); i < std::min(count, timers.size()); ++i) {
            Timer& timer = timers[i];
            timer.passed += amount;
            if (timer.function && timer.passed >= timer.period - tolerance) {
                timer.passed = 0;
                EventLoop::getInstance().runEvent(timer.call);
            }
        }
    }

private:
    static constexpr double tolerance = 1e-6; // milliseconds given as fractions of seconds do not sum exactly

    struct Timer {
        HandlerBase function;
        Handler<> call;
        double period;
        double passed = 0;
    };

    std::vector<Timer> timers;
};

namespace {

Handler<> withParam(const TimerManage::Function& function, Payload param) {
    return {nullptr, [function, param = std::move(param)] { function(param); }};
}

double framesIn(Millis delay) {
    return roundHalfUp(static_cast<double>(delay) * Engine::frameRate / 1000);
}

} // namespace

TimerManage::TimerManage() : intervalTimers(std::make_unique<Timers>()), frameTimers(std::make_unique<Timers>()) {
    GlobalEnterFrame::getInstance().setCompensationTimer({this, &TimerManage::compensateHandler});
}

TimerManage::~TimerManage() = default;

TimerManage& TimerManage::getInstance() {
    static auto& instance = forever(new TimerManage);
    return instance;
}

void TimerManage::Add(Millis delay, const Handler<>& function) {
    intervalTimers->start(function, function, static_cast<double>(delay));
}

void TimerManage::Add(Millis delay, const Function& function, Payload param) {
    intervalTimers->start(function, withParam(function, std::move(param)), static_cast<double>(delay));
}

void TimerManage::addWithCompensate(Millis delay, const Handler<>& function) {
    if (!hasCompensateTimer(function))
        frameTimers->start(function, function, framesIn(delay));
}

void TimerManage::addWithCompensate(Millis delay, const Function& function, Payload param) {
    if (!hasCompensateTimer(function))
        frameTimers->start(function, withParam(function, std::move(param)), framesIn(delay));
}

void TimerManage::Remove(const Identity& function) {
    intervalTimers->remove(function.handler);
    frameTimers->remove(function.handler);
}

bool TimerManage::hasTimer(const Identity& function) const {
    return hasNormalTimer(function) || hasCompensateTimer(function);
}

bool TimerManage::hasNormalTimer(const Identity& function) const {
    return intervalTimers->has(function.handler);
}

bool TimerManage::hasCompensateTimer(const Identity& function) const {
    return frameTimers->has(function.handler);
}

void TimerManage::followEngineFrames() {
    lastEngineFrame = EventLoop::getInstance().now();
    Engine::getInstance().stage().addFrameListener({this, &TimerManage::onEngineFrame});
}

// By the clock, not by the frame event's own time: the first frame after the background counts all the time away.
void TimerManage::onEngineFrame() {
    const Millis now = EventLoop::getInstance().now();
    newFrameHandler(static_cast<double>(now - std::exchange(lastEngineFrame, now)) / 1000);
}

void TimerManage::newFrameHandler(double elapsedSeconds) {
    intervalTimers->pass(elapsedSeconds * 1000);
}

void TimerManage::compensateHandler() {
    frameTimers->pass(1);
}
