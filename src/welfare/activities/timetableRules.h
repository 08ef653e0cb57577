// How the day's intervals become the slots of the timetable, and what a slot says. Plain functions; times are seconds.
#pragma once

#include "net/records/welfare.h"

struct DailyItemVo {
    bool operator==(const DailyItemVo&) const = default;

    int beginTime = 0, endTime = 0;
    std::vector<int> idList; // every activity that covers it, in the server's order
};

namespace timetableRules {

struct Day {
    int begin = 0, end = 0; // 00:00:00 and 23:59:59
};
Day dayAround(double time); // in the device's time zone

// The day's part of each activity that is meant for the timetable, cut wherever one begins or ends. In order of time.
std::vector<DailyItemVo> slotsOf(const List<SCMD4211Node>& intervals, Day day);

enum class Phase { toCome, running, over };
Phase phaseOf(const DailyItemVo& slot, double now);

std::string spanText(const DailyItemVo& slot);
std::string titlesText(const DailyItemVo& slot);
std::string dateText(double time);

} // namespace timetableRules
