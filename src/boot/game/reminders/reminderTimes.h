// When a reminder is due, by the device's local clock. Plain functions;
// `now` is in seconds since 1 January 1970.
#pragma once

#include "engine/loop/Clock.h"

#include <span>

struct TimeOfDay {
    int hour = 0, minute = 0;

    auto operator<=>(const TimeOfDay&) const = default;
};

namespace reminderTimes {

// `minutes` from now, moved up to the next ten. The day is not kept.
TimeOfDay after(double minutes, Seconds now);

// Today, or tomorrow when the minute has passed.
Seconds nextOccurrence(TimeOfDay time, Seconds now);
bool onSameDay(Seconds first, Seconds second);

// Until the earliest of the times that are still ahead; half an hour when there is none.
double minutesToFreeSummon(std::span<const double> times, double serverSeconds);

} // namespace reminderTimes
