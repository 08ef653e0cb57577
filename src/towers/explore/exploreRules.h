// How far an exploration of the emblem tower has come. `now` is the server's time in milliseconds.
#pragma once

#include "net/records/towers.h"

struct AutoInfo {
    int floor = 0; // the highest that is reached
    std::int64_t point = 0;

    bool operator==(const AutoInfo&) const = default;
};

namespace exploreRules {

// A floor counts as reached from `leadSeconds` before its end; its points count from the end.
AutoInfo progressOf(const SCMD2015& run, double now, int leadSeconds);

double lastEndOf(const SCMD2015& run); // in milliseconds; 0 without floors

// At the very millisecond of its last end a run still goes. Without floors it is not over: there is none.
bool isOver(const SCMD2015& run, double now);

} // namespace exploreRules
