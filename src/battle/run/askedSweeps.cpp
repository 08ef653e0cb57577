/*
 * Keeps the last requested number of sweeps by copy id in one ForRole map; a newer request for a
 * copy replaces its older count.
 */
#include "battle/run/askedSweeps.h"

#include "engine/base/findIn.h"
#include "engine/base/singleton.h"
#include "ui/mvc/ForRole.h"

#include <map>

namespace {

std::map<int, int>& timesByCopy() {
    static auto& times = forever(new ForRole<std::map<int, int>>);
    return times;
}

} // namespace

void askedSweeps::note(int copyId, int times) {
    timesByCopy()[copyId] = times;
}

int askedSweeps::timesOf(int copyId) {
    const int* times = findIn(timesByCopy(), copyId);
    return times ? *times : 1;
}
