/*
 * Reads the system's clocks in milliseconds: one that counts on from the making of the
 * `SystemClock`, and the wall clock.
 */
#include "engine/loop/Clock.h"

#include <chrono>
#include <ctime>

namespace {

template <class StandardClock>
Millis read() {
    return std::chrono::duration_cast<std::chrono::milliseconds>(StandardClock::now().time_since_epoch()).count();
}

Millis timeSinceBoot() {
#ifdef CLOCK_BOOTTIME
    // Here the standard steady clock stands still while the device sleeps.
    timespec time{};
    clock_gettime(CLOCK_BOOTTIME, &time);
    // The seconds are widened to 64 bits before they are multiplied. 12 s and 345,678,901 ns give
    // 12,345 ms.
    return Millis{time.tv_sec} * 1000 + time.tv_nsec / 1'000'000;
#else
    return read<std::chrono::steady_clock>();
#endif
}

} // namespace

// The system's count begins at some point of its own, so the first reading is kept and `now`
// subtracts it.
SystemClock::SystemClock() : start(timeSinceBoot()) {}

Millis SystemClock::now() const {
    return timeSinceBoot() - start;
}

Millis SystemClock::wallTime() const {
    return read<std::chrono::system_clock>();
}
