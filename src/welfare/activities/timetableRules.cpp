/*
 * Turns activity intervals that may overlap into slots that do not. `withinDay` drops or trims the
 * intervals, `slotsOf` cuts the day at each start and end that is left, and the text functions put
 * a slot into words. The day's bounds and the clock texts both go by the device's local time, so
 * they agree with each other.
 */
#include "welfare/activities/timetableRules.h"

#include "core/tables/LanguageConfig.h"
#include "core/time/TimeUtil.h"
#include "engine/base/saturated.h"
#include "welfare/WelfareXmlMgr.h"

#include <algorithm>
#include <cmath>
#include <ctime>
#include <set>

namespace {

struct Interval {
    int id, begin, end;
};

std::vector<Interval> withinDay(const List<SCMD4211Node>& intervals, timetableRules::Day day) {
    std::vector<Interval> kept;
    for (const SCMD4211Node& node : intervals) {
        const WelfareNoticeVo* row = WelfareXmlMgr::getInstance().getNoticeVo(node.a_id.value);
        const int begin = node.b_beginTime.value, end = node.c_endTime.value;
        // Intervals that only touch an edge of the day are dropped and the rest trimmed: one from
        // yesterday 22:00 to today 03:00 begins at 00:00.
        if (row && row->show_in_daily != 0 && begin <= end && begin < day.end && end > day.begin)
            kept.push_back({row->id, std::max(begin, day.begin), std::min(end, day.end)});
    }
    return kept;
}

// Not simply 86400 apart: the clocks may be put forward or back on that day.
std::int64_t midnight(const TimeUtil::LocalDate& date, int daysLater) {
    std::tm parts{};
    parts.tm_year = date.year - 1900;
    parts.tm_mon = date.month - 1;
    // `mktime` carries a day past the month's end over, so 32 January becomes 1 February; the -1
    // below leaves it to find out whether summer time holds.
    parts.tm_mday = date.day + daysLater;
    parts.tm_isdst = -1;
    return std::mktime(&parts);
}

std::string clockText(int time) {
    const TimeUtil::LocalDate date = TimeUtil::localDate(time);
    return TimeUtil::timeNumToStr(date.hour) + ":" + TimeUtil::timeNumToStr(date.minute);
}

} // namespace

timetableRules::Day timetableRules::dayAround(double time) {
    const TimeUtil::LocalDate date = TimeUtil::localDate(time);
    return {saturated(midnight(date, 0)), saturated(midnight(date, 1) - 1)};
}

std::vector<DailyItemVo> timetableRules::slotsOf(const List<SCMD4211Node>& intervals, Day day) {
    const std::vector<Interval> kept = withinDay(intervals, day);
    std::set<int> cuts;
    for (const Interval& interval : kept)
        cuts.insert({interval.begin, interval.end});

    std::vector<DailyItemVo> slots;
    // Each pair of neighbouring cuts is a candidate. With A from 10 to 12 and B from 11 to 13 the
    // cuts are 10, 11, 12 and 13, which gives 10 to 11 with A, 11 to 12 with both, and 12 to 13
    // with B.
    for (auto cut = cuts.begin(); cut != cuts.end() && std::next(cut) != cuts.end(); ++cut) {
        DailyItemVo slot{*cut, *std::next(cut), {}};
        // No interval starts or ends inside a slot, so it covers either the whole slot or none of
        // it. An id that covers it through several intervals is listed once.
        for (const auto& [id, begin, end] : kept)
            if (begin <= slot.beginTime && slot.endTime <= end && std::ranges::count(slot.idList, id) == 0)
                slot.idList.push_back(id);
        // A gap that no activity covers leaves no slot.
        if (!slot.idList.empty())
            slots.push_back(std::move(slot));
    }
    return slots;
}

timetableRules::Phase timetableRules::phaseOf(const DailyItemVo& slot, double now) {
    // Whole seconds are compared: a slot from 50 to 100 is still to come at 49.9, runs from 50,
    // and counts as over from 99.
    const double second = std::floor(now);
    if (slot.beginTime > second)
        return Phase::toCome;
    return slot.endTime > second + 1 ? Phase::running : Phase::over;
}

std::string timetableRules::spanText(const DailyItemVo& slot) {
    return clockText(slot.beginTime) + "~" + clockText(slot.endTime);
}

std::string timetableRules::titlesText(const DailyItemVo& slot) {
    std::string titles;
    for (const int id : slot.idList)
        if (const WelfareNoticeVo* row = WelfareXmlMgr::getInstance().getNoticeVo(id))
            titles = titles.empty() ? row->title : LanguageConfig::phrase("{0}，{1}", titles, row->title);
    return titles;
}

std::string timetableRules::dateText(double time) {
    constexpr int afterMonth = 203, afterDay = 204;
    const TimeUtil::LocalDate date = TimeUtil::localDate(time);
    return std::to_string(date.month) + LanguageConfig::Get(afterMonth) + std::to_string(date.day) +
           LanguageConfig::Get(afterDay) + " " + TimeUtil::getDay(date.weekday);
}
