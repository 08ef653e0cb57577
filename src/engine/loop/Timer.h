// One timer of the event loop that can be started again and stopped. It ends with the object that holds it,
// and it goes on while the engine is stopped.
#pragma once

#include "engine/base/Handler.h"
#include "engine/loop/Clock.h"

class Timer : public Owner {
public:
    ~Timer() override { stop(); }

    // Both replace what the timer was waiting for.
    void start(Millis delay, Handler<> work);
    void repeat(Millis interval, Handler<> work);

    void stop();
    bool running() const { return id != 0; }

private:
    void fire();

    std::uint64_t id = 0;
    Millis interval = 0;
    Handler<> work;
};
