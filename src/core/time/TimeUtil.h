// Durations and server time stamps as the texts that screens show. A span that is negative, or unknown because the
// server has not told its time yet, shows as zero. Fractions of a second are cut.
#pragma once

#include <string>

namespace TimeUtil {

constexpr int SECONDS_ONE_DAY = 86400;
constexpr int SECONDS_ONE_HOUR = 3600;
constexpr int SECONDS_ONE_MIN = 60;

enum class Format {
    DaysOrClock, // 0: "2d", and below a day "01h02m05s"
    Colons,      // 1: "2:01:02:05"
    AllUnits,    // 2: "2d01h02m05s"
    LargestUnit, // 3: "2d", "01h", and below an hour "02m05s"
};
enum class Direction { Until, Since };

// The time from the server's present to a time stamp in seconds, or from the stamp to the present.
std::string getTimeStr(double time, Format format = Format::DaysOrClock, Direction direction = Direction::Until);

// The time since a stamp and the text for "ago". Within a second of it, or before it, the other text alone.
struct AgeTexts {
    int ago, justNow;
};
std::string getAge(double time, const AgeTexts& texts, Format format = Format::DaysOrClock);

enum class PastStyle { Ago = 1, Plain = 2 }; // "3 hours ago", "3 hours"
std::string getBeyondTimeLabel(int seconds, PastStyle style = PastStyle::Ago);

std::string secondToTimeStr(int seconds); // its two largest units, in fixed words
std::string timeNumToStr(int number);     // at least two digits
std::string getDay(int weekday);          // 0 is Sunday; empty outside the week

struct LocalDate {
    int year, month, day; // the month and its day count from 1
    int weekday;          // 0 is Sunday
    int hour, minute, second;
};

// A time stamp in the device's time zone. One that is no date reads as the first second of 1970.
LocalDate localDate(double seconds);

} // namespace TimeUtil
