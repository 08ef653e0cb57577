// The world's one clock. It is the event loop's wall time, so a test that moves that moves server and client alike.
// Times are seconds since 1970; a day is the machine's local one, as in the client.
#pragma once

#include "engine/data/Value.h"

namespace worldClock {

constexpr int minute = 60, hour = 60 * minute, day = 24 * hour;

int now();
int today();               // a number that rises by one each midnight
int todayAt(int fullHour); // 0 is the last midnight, 24 the next

// The value with a time in place of each text "$now" or "$midnight" (the next), also with seconds: "$now+600".
Value stamped(const Value& value);

} // namespace worldClock
