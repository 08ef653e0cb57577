/*
 * Hands the tap setting to the provided tutorial; without one the call is dropped, not kept for a
 * later provider.
 */
#include "home/sources/GuideSource.h"

namespace {

GuideSource* provided = nullptr;

} // namespace

void GuideSource::setInteractiveEnable(bool enabled) {
    if (provided)
        provided->takeTaps(enabled);
}

void GuideSource::provide(GuideSource* source) {
    provided = source;
}

GuideSource::~GuideSource() {
    // A replaced tutorial leaves its successor in place.
    if (provided == this)
        provided = nullptr;
}
