/*
 * Answers for the arena through the provided source; both answers are false while there is none.
 */
#include "home/sources/ArenaSource.h"

namespace {

const ArenaSource* provided = nullptr;

} // namespace

bool ArenaSource::isStartArena() {
    return provided && provided->hasStarted();
}

bool ArenaSource::hasCompetency() {
    return provided && provided->isRanked();
}

void ArenaSource::provide(const ArenaSource* source) {
    provided = source;
}

ArenaSource::~ArenaSource() {
    // Without the comparison, the end of a replaced source would also withdraw the newer one.
    if (provided == this)
        provided = nullptr;
}
