/*
 * Cuts a number of seconds into days, hours, minutes and seconds and joins the parts with marks,
 * words or colons. getTimeStr and getAge start from a time stamp and compare it with the server's
 * clock, while getBeyondTimeLabel and secondToTimeStr are given the duration itself. They share
 * split, which clamps its input, so the text builders get no negative parts. localDate stands
 * apart and asks the system's calendar.
 */
#include "core/time/TimeUtil.h"

#include "core/tables/LanguageConfig.h"
#include "core/time/TimeMgr.h"

#include <algorithm>
#include <array>
#include <cstdint>
#include <ctime>

namespace TimeUtil {

namespace {

constexpr int dayMark = 873, hourMark = 874, minuteMark = 875, secondMark = 876;
constexpr int daysWord = 263, hoursWord = 1778, minutesWord = 1779, secondsWord = 265;
constexpr int agoWord = 1777, justNowWord = 1780;
constexpr int weekdayPrefix = 1721;
// Indexed by weekday from Sunday, so the order matters: getDay(0) takes text 204.
constexpr std::array weekdayNames{204, 537, 538, 539, 540, 541, 542};

struct Span {
    int days, hours, minutes, seconds;
};

Span split(double seconds) {
    constexpr double longest = 1e14; // its days still fit an int
    // The comparison is false for a value that is not a number, which therefore becomes 0 before
    // the cast to an integer. 176525 seconds split into 2 days, 1 hour, 2 minutes and 5 seconds.
    const auto whole = static_cast<std::int64_t>(seconds > 0 ? std::min(seconds, longest) : 0);
    const int ofDay = static_cast<int>(whole % SECONDS_ONE_DAY);
    return {static_cast<int>(whole / SECONDS_ONE_DAY), ofDay / SECONDS_ONE_HOUR,
            ofDay % SECONDS_ONE_HOUR / SECONDS_ONE_MIN, ofDay % SECONDS_ONE_MIN};
}

std::string counted(int count, int word) {
    return std::to_string(count) + LanguageConfig::Get(word);
}

std::string padded(int count, int mark) {
    return timeNumToStr(count) + LanguageConfig::Get(mark);
}

std::string minutesAndSeconds(const Span& span) {
    return padded(span.minutes, minuteMark) + padded(span.seconds, secondMark);
}

// Hours are left out when zero but minutes are not, so 5 seconds show as "00" and "05" with their
// marks.
std::string clockText(const Span& span) {
    return (span.hours > 0 ? padded(span.hours, hourMark) : "") + minutesAndSeconds(span);
}

// Days and hours vanish with their colons when zero: 125 seconds give "02:05".
std::string colonText(const Span& span) {
    return (span.days > 0 ? std::to_string(span.days) + ":" : "") +
           (span.hours > 0 ? timeNumToStr(span.hours) + ":" : "") + timeNumToStr(span.minutes) + ":" +
           timeNumToStr(span.seconds);
}

std::string largestUnitText(const Span& span) {
    if (span.days > 0)
        return counted(span.days, dayMark);
    if (span.hours > 0)
        return padded(span.hours, hourMark);
    // Unlike clockText, this drops the minutes below one minute, leaving the seconds alone.
    return span.minutes > 0 ? minutesAndSeconds(span) : padded(span.seconds, secondMark);
}

std::string textOf(const Span& span, Format format) {
    switch (format) {
    case Format::DaysOrClock: return span.days > 0 ? counted(span.days, dayMark) : clockText(span);
    case Format::Colons: return colonText(span);
    case Format::AllUnits: return (span.days > 0 ? counted(span.days, dayMark) : "") + clockText(span);
    case Format::LargestUnit: return largestUnitText(span);
    }
    return {};
}

std::string withoutLastBlank(std::string text) { // a mark has the blank before the next unit
    if (text.ends_with(' '))
        text.pop_back();
    return text;
}

std::string counted(int count, std::string_view mark) {
    return std::to_string(count) + LanguageConfig::phrase(mark);
}

std::string twoUnits(int large, std::string_view largeMark, int small, std::string_view smallMark) {
    return withoutLastBlank(counted(large, largeMark) + (small > 0 ? counted(small, smallMark) : ""));
}

} // namespace

std::string getTimeStr(double time, Format format, Direction direction) {
    // The stamp is in seconds and the server's clock in milliseconds. With a stamp of 100 and a
    // clock at 40000, 60 seconds lie ahead; asked with Since, the sign turns and split makes it
    // zero.
    const double ahead = (time * 1000 - TimeMgr::getInstance().serverTime()) / 1000;
    return withoutLastBlank(textOf(split(direction == Direction::Until ? ahead : -ahead), format));
}

std::string getAge(double time, const AgeTexts& texts, Format format) {
    // While the server's time is unknown this comparison is false, so the text for "just now" is
    // shown.
    const bool hasAge = TimeMgr::getInstance().serverTimeSec() - time >= 1;
    return hasAge ? getTimeStr(time, format, Direction::Since) + LanguageConfig::Get(texts.ago)
                  : LanguageConfig::Get(texts.justNow);
}

std::string getBeyondTimeLabel(int seconds, PastStyle style) {
    const Span span = split(seconds);
    const bool ago = style == PastStyle::Ago;
    // Negative spans end up here too: "just now" in one style, zero seconds in the other.
    if (seconds < SECONDS_ONE_MIN)
        return ago ? LanguageConfig::Get(justNowWord) : counted(span.seconds, secondsWord);
    // Smaller units are cut, not rounded: 7300 seconds count as 2 hours.
    const std::string amount = span.days > 0    ? counted(span.days, daysWord)
                               : span.hours > 0 ? counted(span.hours, hoursWord)
                                                : counted(span.minutes, minutesWord);
    return ago ? amount + LanguageConfig::Get(agoWord) : amount;
}

// The second unit is left out when zero, even if a smaller one is not: 3725 seconds give 1 hour
// and 2 minutes, 3605 give 1 hour alone.
std::string secondToTimeStr(int seconds) {
    const Span span = split(seconds);
    if (span.days > 0)
        return twoUnits(span.days, "天", span.hours, "小时");
    if (span.hours > 0)
        return twoUnits(span.hours, "小时", span.minutes, "分");
    if (span.minutes > 0)
        return twoUnits(span.minutes, "分", span.seconds, "秒");
    return counted(span.seconds, "秒");
}

// Longer numbers stay whole: 7 becomes "07", 120 stays "120".
std::string timeNumToStr(int number) {
    return (number < 10 ? "0" : "") + std::to_string(number);
}

std::string getDay(int weekday) {
    if (weekday < 0 || weekday >= std::ssize(weekdayNames))
        return {};
    return LanguageConfig::Get(weekdayPrefix) + LanguageConfig::Get(weekdayNames[weekday]);
}

LocalDate localDate(double seconds) {
    constexpr double lastDate = 3e10; // in the year 2920, which every system can name
    const auto stamp = static_cast<std::time_t>(seconds > 0 && seconds < lastDate ? seconds : 0);
    // The C library hands out a pointer to storage that its next call may overwrite, so the fields
    // are copied out at once. It counts years from 1900 and months from 0, hence the additions.
    const std::tm& date = *std::localtime(&stamp);
    return {date.tm_year + 1900, date.tm_mon + 1, date.tm_mday, date.tm_wday, date.tm_hour, date.tm_min, date.tm_sec};
}

} // namespace TimeUtil
