/*
 * Derives floor, points and end of an exploration from the server's list of floors and a given
 * time, and keeps no state of its own.
 */
#include "towers/explore/exploreRules.h"

#include <algorithm>

namespace {

double endOf(const SCMD2015Info& floor) {
    return floor.d_end_time * 1000.0;
}

} // namespace

AutoInfo exploreRules::progressOf(const SCMD2015& run, double now, int leadSeconds) {
    AutoInfo progress;
    for (const SCMD2015Info& floor : run.a_list) {
        const bool isFinished = endOf(floor) <= now;
        // With an end at 100 s and a lead of 5, the floor counts from 95,000 ms, its points from
        // 100,000.
        if (isFinished || endOf(floor) - leadSeconds * 1000.0 <= now)
            progress.floor = std::max<int>(progress.floor, floor.a_floor.value);
        if (isFinished)
            progress.point += floor.b_point;
    }
    return progress;
}

double exploreRules::lastEndOf(const SCMD2015& run) {
    return run.a_list.empty() ? 0 : endOf(std::ranges::max(run.a_list, {}, &SCMD2015Info::d_end_time));
}

bool exploreRules::isOver(const SCMD2015& run, double now) {
    return !run.a_list.empty() && lastEndOf(run) < now;
}
