#include "boot/game/reminders/reminderTimes.h"

#include "engine/base/numbers.h"

#include <algorithm>
#include <cmath>
#include <ctime>
#include <optional>
#include <stdexcept>

namespace {

std::tm localDate(Seconds time) {
    const std::time_t seconds = time;
    const std::tm* date = std::localtime(&seconds);
    if (!date)
        throw std::range_error("the device's clock shows no date");
    return *date;
}

} // namespace

namespace reminderTimes {

TimeOfDay after(double minutes, Seconds now) {
    const std::tm date = localDate(now);
    const int minute = toInt32(date.tm_min + minutes) / 10 * 10 + 10;
    return {(date.tm_hour + minute / 60) % 24, minute % 60};
}

Seconds nextOccurrence(TimeOfDay time, Seconds now) {
    std::tm date = localDate(now);
    if (time < TimeOfDay{date.tm_hour, date.tm_min})
        ++date.tm_mday;
    date.tm_hour = time.hour;
    date.tm_min = time.minute;
    date.tm_sec = 0;
    date.tm_isdst = -1; // summer time may begin or end before then
    return std::mktime(&date);
}

bool onSameDay(Seconds first, Seconds second) {
    const std::tm one = localDate(first), other = localDate(second);
    return one.tm_year == other.tm_year && one.tm_yday == other.tm_yday;
}

double minutesToFreeSummon(std::span<const double> times, double serverSeconds) {
    constexpr double withoutOne = 1800;
    std::optional<double> shortest;
    for (const double time : times)
        if (const double wait = time - serverSeconds; wait > 0)
            shortest = std::min(wait, shortest.value_or(wait));
    return std::max(1.0, std::trunc(shortest.value_or(withoutOne) / 60));
}

} // namespace reminderTimes
