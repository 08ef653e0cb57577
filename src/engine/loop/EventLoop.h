// The one thread's list of things to do: sockets to poll, posted work and timers. It never waits by itself;
// the application (or a test) calls `turn` again and again, whether or not the engine is stopped.
#pragma once

#include "engine/base/Signal.h"
#include "engine/loop/Clock.h"

#include <string>

class EventLoop {
public:
    using TimerId = std::uint64_t; // never 0

    static EventLoop& getInstance();

    Millis now() const { return clock->now(); }
    Millis wallTime() const { return clock->wallTime(); }
    void setClock(std::shared_ptr<Clock> replacement) { clock = std::move(replacement); }

    void post(Handler<> work); // runs in the next turn
    TimerId setTimeout(Millis delay, Handler<> work);
    void clearTimeout(TimerId id);

    // Polls, then runs what was posted, then the timers that are due. Each is an event of its own.
    void turn();
    Millis idleTime(Millis atMost) const; // until posted work or a timer is due

    // Runs one event. An exception that nobody catches ends the event, not the program, and is announced.
    template <class Function>
    void runEvent(Function&& event) noexcept {
        try {
            event();
        } catch (...) {
            reportCurrentException();
        }
    }

    Signal<> polling;
    Signal<const std::string&> uncaughtError; // goes to the error stream while nobody listens

private:
    EventLoop();
    ~EventLoop();

    void runDueTimers();
    void reportCurrentException() noexcept;

    struct Queues;
    std::unique_ptr<Queues> queues;
    std::shared_ptr<Clock> clock;
};
