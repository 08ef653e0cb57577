// The base of tests that turn time by hand. An error that reaches the event loop fails the test unless it is taken.
#pragma once

#include "engine/loop/EventLoop.h"

#include <gtest/gtest.h>

#include <functional>

class LoopTest : public testing::Test, public Owner {
protected:
    LoopTest();
    ~LoopTest() override;

    // Lets time pass a millisecond at a time, with a `tick` after each.
    void pass(Millis time);

    // Turns the loop until `done`, while the clock stands still: for sockets and files. A real minute ends a hang.
    [[nodiscard]] bool turnUntil(const std::function<bool()>& done);

    std::vector<std::string> takeUncaughtErrors() { return std::exchange(uncaughtErrors, {}); }

    virtual void tick() { loop.turn(); }

    EventLoop& loop = EventLoop::getInstance();
    const std::shared_ptr<ManualClock> clock = std::make_shared<ManualClock>();

private:
    std::vector<std::string> uncaughtErrors;
};
