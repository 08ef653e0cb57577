/*
 * Passes on the due times of the provided model; without one the list is empty, which callers must
 * expect.
 */
#include "boot/game/reminders/FreeSummonSource.h"

namespace {
const FreeSummonSource* provided = nullptr;
}

std::vector<double> FreeSummonSource::times() {
    return provided ? provided->nextFreeSummons() : std::vector<double>();
}

void FreeSummonSource::provide(const FreeSummonSource* source) {
    provided = source;
}

FreeSummonSource::~FreeSummonSource() {
    if (provided == this)
        provided = nullptr;
}
