// The two clocks of the client. The event loop holds the one in use; tests give it a `ManualClock`.
#pragma once

#include <cstdint>

using Millis = std::int64_t;
using Seconds = std::int64_t;

class Clock {
public:
    virtual ~Clock() = default;

    virtual Millis now() const = 0;      // since the start; never goes back and runs on while the device sleeps
    virtual Millis wallTime() const = 0; // since 1 January 1970; the player may change it
};

class SystemClock : public Clock {
public:
    SystemClock();

    Millis now() const override;
    Millis wallTime() const override;

private:
    Millis start;
};

class ManualClock : public Clock {
public:
    Millis now() const override { return elapsed; }
    Millis wallTime() const override { return wallTimeAtStart + elapsed; }

    void advance(Millis time) { elapsed += time; }
    void setWallTime(Millis time) { wallTimeAtStart = time - elapsed; }

private:
    Millis elapsed = 0;
    Millis wallTimeAtStart = 1'800'000'000'000;
};
