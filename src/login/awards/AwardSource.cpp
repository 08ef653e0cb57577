/*
 * `get` returns the source last provided or, while there is none, a plain base object, so callers
 * always have one.
 */
#include "login/awards/AwardSource.h"

#include "engine/base/singleton.h"

namespace {

const AwardSource* provided = nullptr;

} // namespace

const AwardSource& AwardSource::get() {
    static auto& nothingKnown = forever(new AwardSource);
    return provided ? *provided : nothingKnown;
}

void AwardSource::provide(const AwardSource* source) {
    provided = source;
}

AwardSource::~AwardSource() {
    // A source that was already replaced must not withdraw its successor.
    if (provided == this)
        provided = nullptr;
}
