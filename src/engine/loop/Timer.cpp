/*
 * Keeps at most one timeout pending in the event loop; a repeating timer is a chain of single
 * timeouts, each set before its handler runs.
 */
#include "engine/loop/Timer.h"

#include "engine/loop/EventLoop.h"

#include <algorithm>

void Timer::start(Millis delay, Handler<> given) {
    stop();
    work = std::move(given);
    id = EventLoop::getInstance().setTimeout(delay, {this, &Timer::fire});
}

void Timer::repeat(Millis every, Handler<> given) {
    start(every, std::move(given));
    // Set after `start`, whose `stop` clears it, and at least 1, because `fire` takes 0 for a
    // timer that runs once.
    interval = std::max<Millis>(every, 1);
}

void Timer::stop() {
    if (running())
        EventLoop::getInstance().clearTimeout(std::exchange(id, 0));
    interval = 0;
    work = {};
}

void Timer::fire() {
    id = 0;
    const Handler<> due = std::exchange(work, {});
    if (interval > 0 && due)
        repeat(interval, due);
    due();
}
