// Repeating timers, one of each kind per function: by milliseconds summed over engine frames, or by native frames with
// catch-up. A timer lasts until it is removed or its owner is gone; functions may add and remove timers in a pass.
#pragma once

#include "engine/base/Handler.h"
#include "engine/base/Payload.h"
#include "engine/loop/Clock.h"

class TimerManage : public Owner {
public:
    using Function = Handler<const Payload&>;

    static TimerManage& getInstance(); // starts the native frame driver

    // Calls on the first engine frame with `delay` summed, then counts from 0 again. Adding again restarts.
    void Add(Millis delay, const Handler<>& function);
    void Add(Millis delay, const Function& function, Payload param);

    // Counts the delay in ticks of `GlobalEnterFrame`. Adding again changes nothing.
    void addWithCompensate(Millis delay, const Handler<>& function);
    void addWithCompensate(Millis delay, const Function& function, Payload param);

    // Names a function to the queries: a kept handler of any type, or `{this, &View::onTimer}`.
    struct Identity {
        Identity(const HandlerBase& kept) : handler(kept) {}
        template <class T, class Method>
        Identity(T* owner, Method method) : handler(Function(owner, method)) {}
        template <class... Taken>
        Identity(void (*function)(Taken...)) : handler(Function(function)) {}

        HandlerBase handler;
    };

    void Remove(const Identity& function); // both kinds
    bool hasTimer(const Identity& function) const;
    bool hasNormalTimer(const Identity& function) const;
    bool hasCompensateTimer(const Identity& function) const;

    // From now on every frame of the engine's stage makes a pass, with the time since the frame before it.
    void followEngineFrames();

    void newFrameHandler(double elapsedSeconds); // one pass of the millisecond timers
    void compensateHandler();                    // one tick of the frame-count timers

private:
    TimerManage();
    ~TimerManage() override;

    void onEngineFrame();

    class Timers;
    std::unique_ptr<Timers> intervalTimers, frameTimers;
    Millis lastEngineFrame = 0;
};
