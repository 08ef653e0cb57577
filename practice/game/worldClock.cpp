/*
 * Converts the event loop's milliseconds into whole seconds, works out local days from them and
 * fills time texts into a value. Every result comes from now(), so moving the loop's clock moves
 * days and stamps together. stamped() walks down through objects and arrays and hands each text to
 * timeNamed().
 */
#include "practice/game/worldClock.h"

#include "core/time/TimeUtil.h"
#include "engine/loop/EventLoop.h"

#include <chrono>
#include <ctime>

namespace {

std::optional<int> timeNamed(const std::string& text) {
    const std::size_t sign = text.find_first_of("+-");
    const std::string base = text.substr(0, sign);
    if (base != "$now" && base != "$midnight")
        return std::nullopt;
    // The base is checked first, so an ordinary text with a dash never reaches stoi.
    // "$midnight-60" gives the next midnight less 60 seconds.
    const int seconds = sign == text.npos ? 0 : std::stoi(text.substr(sign));
    return (base == "$now" ? worldClock::now() : worldClock::todayAt(24)) + seconds;
}

} // namespace

int worldClock::now() {
    return static_cast<int>(EventLoop::getInstance().wallTime() / 1000);
}

// The server asks at every poll, and the system's calendar is slow and allocates.
int worldClock::today() {
    static int day = 0, begin = 0, end = 0;
    // The zeros force the first calculation, and the lower bound catches a clock that was moved
    // back.
    if (now() < begin || now() >= end) {
        const TimeUtil::LocalDate date = TimeUtil::localDate(now());
        const std::chrono::sys_days days = std::chrono::year(date.year) / date.month / date.day;
        day = static_cast<int>(days.time_since_epoch().count());
        begin = todayAt(0);
        end = todayAt(24);
    }
    return day;
}

int worldClock::todayAt(int fullHour) {
    const std::time_t stamp = now();
    std::tm date = *std::localtime(&stamp);
    // mktime turns hour 24 into hour 0 of the next day, and -1 lets it work out summer time for
    // that moment.
    date.tm_hour = fullHour;
    date.tm_min = date.tm_sec = 0;
    date.tm_isdst = -1;
    return static_cast<int>(std::mktime(&date));
}

Value worldClock::stamped(const Value& value) {
    if (value.kind() == Value::Kind::Text) {
        const std::optional<int> time = timeNamed(value.toText());
        return time ? Value(*time) : value;
    }
    Value result = value;
    for (const auto& [key, member] : value.object())
        result.set(key, stamped(member));
    if (value.kind() == Value::Kind::Array)
        for (Value& element : result.editArray())
            element = stamped(element);
    return result;
}
