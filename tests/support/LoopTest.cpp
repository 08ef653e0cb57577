/*
 * Sets a clock turned by hand under the event loop and gathers the errors that reach the loop;
 * those not taken by the end fail the test.
 */
#include "support/LoopTest.h"

#include "engine/loop/SideWork.h"

#include <chrono>
#include <thread>

using namespace std::chrono_literals;

LoopTest::LoopTest() {
    loop.setClock(clock);
    SideWork::getInstance().holdsTheLoop = true;
    loop.uncaughtError.add({this, [this](const std::string& message) { uncaughtErrors.push_back(message); }});
}

LoopTest::~LoopTest() {
    for (const std::string& message : uncaughtErrors)
        ADD_FAILURE() << "uncaught error: " << message;
}

void LoopTest::pass(Millis time) {
    for (Millis passed = 0; passed < time; ++passed) {
        clock->advance(1);
        tick();
    }
}

bool LoopTest::turnUntil(const std::function<bool()>& done) {
    const auto limit = std::chrono::steady_clock::now() + 1min;
    // The loop turns at least once before `done` is asked. The limit needs the real clock, because
    // the loop's own does not move here.
    for (loop.turn(); !done(); loop.turn()) {
        if (std::chrono::steady_clock::now() > limit)
            return false;
        std::this_thread::sleep_for(200us);
    }
    return true;
}
