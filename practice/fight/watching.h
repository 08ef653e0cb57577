// How long the client plays a run, in seconds.
#pragma once

namespace fight {

class Run;

int secondsToWatch(const Run& run);       // at most, at the usual speed
int fewestSecondsToWatch(const Run& run); // at the highest

} // namespace fight
