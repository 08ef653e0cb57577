/*
 * Runs polling, posted work and due timers in turn, each through `runEvent`, which catches what
 * they throw. Work is taken out of its queue before it runs, so a handler may freely post work and
 * set or clear timers. What it adds to the posted work or the timers waits for a later pass.
 */
#include "engine/loop/EventLoop.h"

#include "engine/base/singleton.h"

#include <algorithm>
#include <cstdio>
#include <exception>
#include <map>

struct EventLoop::Queues {
    std::vector<Handler<>> posted;
    // The identifier is part of the key, so timers due in the same millisecond stay apart and run
    // in the order in which they were set.
    std::map<std::pair<Millis, TimerId>, Handler<>> timersByDueTime;
    decltype(timersByDueTime)::node_type spare; // of the timer that ran last, so that repeating allocates nothing
    TimerId lastTimer = 0;
};

EventLoop::EventLoop() : queues(std::make_unique<Queues>()), clock(std::make_shared<SystemClock>()) {}
EventLoop::~EventLoop() = default;

EventLoop& EventLoop::getInstance() {
    static auto& instance = forever(new EventLoop);
    return instance;
}

void EventLoop::post(Handler<> work) {
    queues->posted.push_back(std::move(work));
}

EventLoop::TimerId EventLoop::setTimeout(Millis delay, Handler<> work) {
    const TimerId id = ++queues->lastTimer;
    // A negative delay counts as 0.
    const std::pair due(now() + std::max<Millis>(delay, 0), id);
    // Reuses the node of the timer that ran last, if it is still there. The key can be changed
    // because the node is outside the map.
    if (auto node = std::exchange(queues->spare, {})) {
        node.key() = due;
        node.mapped() = std::move(work);
        queues->timersByDueTime.insert(std::move(node));
    } else {
        queues->timersByDueTime.emplace(due, std::move(work));
    }
    return id;
}

void EventLoop::clearTimeout(TimerId id) {
    auto& timers = queues->timersByDueTime;
    // The map is sorted by due time, so an identifier has to be searched for one by one. One that
    // has already run is not found, and nothing happens.
    const auto found = std::ranges::find_if(timers, [id](const auto& timer) { return timer.first.second == id; });
    // The handler ends after it has left the map, since what it holds may clear further timers.
    if (found != timers.end())
        timers.extract(found);
}

void EventLoop::turn() {
    runEvent([this] { polling.send(); });
    // The list is swapped for an empty one first, so work posted meanwhile neither disturbs this
    // loop nor runs in it.
    for (const Handler<>& work : std::exchange(queues->posted, {}))
        runEvent(work);
    runDueTimers();
}

Millis EventLoop::idleTime(Millis atMost) const {
    if (!queues->posted.empty())
        return 0;
    const auto& timers = queues->timersByDueTime;
    // With at most 16 ms to wait and a timer due in 5, this gives 5. A timer 3 ms late would give
    // -3, which becomes 0.
    return std::max<Millis>(timers.empty() ? atMost : std::min(atMost, timers.begin()->first.first - now()), 0);
}

void EventLoop::runDueTimers() {
    // Timers set during this pass wait for the next, so that one without a delay cannot hold the loop.
    const std::pair lastDue(now(), queues->lastTimer);
    auto& timers = queues->timersByDueTime;
    while (!timers.empty() && timers.begin()->first <= lastDue) {
        queues->spare = timers.extract(timers.begin());
        // The handler is moved out of the node, which leaves the node free for a `setTimeout` that
        // the handler itself calls.
        runEvent(std::exchange(queues->spare.mapped(), {}));
    }
}

void EventLoop::reportCurrentException() noexcept {
    std::string message = "unknown error";
    try {
        // Throws the current exception again to learn its type, so this may be called only while
        // one is being handled.
        throw;
    } catch (const std::exception& error) {
        message = error.what();
    } catch (...) {
    }
    try {
        // If a listener throws in its turn, the first message still goes to the error stream
        // below.
        if (!uncaughtError.empty())
            return uncaughtError.send(message);
    } catch (...) {
    }
    std::fprintf(stderr, "uncaught error: %s\n", message.c_str());
}
