/*
 * Keeps the single set of start-up lists, made on first use, and runs a list's steps in order.
 */
#include "pages/startup/StartUp.h"

#include "engine/base/singleton.h"
#include "engine/loop/EventLoop.h"

StartUp& startUp() {
    static auto& lists = forever(new StartUp);
    return lists;
}

void runSteps(const Steps& steps) {
    for (const std::function<void()>& step : steps)
        EventLoop::getInstance().runEvent(step);
}
