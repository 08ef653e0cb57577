/*
 * Gives the provider, or a default source without items or heroes.
 */
#include "tips/awards/AwardSource.h"

#include "engine/base/singleton.h"

const AwardSource& AwardSource::get() {
    static auto& nothingKnown = forever(new AwardSource);
    return provider() ? *provider() : nothingKnown;
}
