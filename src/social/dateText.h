// A time stamp as the device's date, year first and without leading zeros: "2027-1-5".
#pragma once

#include "core/time/TimeUtil.h"

inline std::string dateText(int seconds, char separator) {
    const TimeUtil::LocalDate date = TimeUtil::localDate(seconds);
    return std::to_string(date.year) + separator + std::to_string(date.month) + separator + std::to_string(date.day);
}
