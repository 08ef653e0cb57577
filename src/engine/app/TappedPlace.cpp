#include "engine/app/TappedPlace.h"

#include "engine/app/Engine.h"
#include "engine/app/TouchRouter.h"

#include <cmath>

namespace {

// A window fades in under a veil that can't be seen itself.
bool isUnseenVeil(const PressedControl& control) {
    constexpr double faintest = 0.05;
    const Ref<DisplayObject> screen = control.screen();
    return control.hearsNothing() && screen && screen->alpha() < faintest;
}

} // namespace

void TappedPlace::set(Point at, const PressedControl& control) {
    place = at;
    tapped = control;
    lying = controlThere();
    left = {};
    wasAway_ = false;
}

void TappedPlace::watch(double now) {
    PressedControl control = controlThere();
    if (control == lying)
        return;
    if (!isUnseenVeil(lying))
        cameUp_ = now;
    if (lying == tapped)
        left = now;
    const bool wasCovered = lying.screen() != tapped.screen();
    wasAway_ = left && control == tapped && !wasCovered && now - *left > LastTap::quickSeconds;
    lying = std::move(control);
}

bool TappedPlace::contains(Point at) const {
    return std::hypot(at.x - place.x, at.y - place.y) < fingertip;
}

PressedControl TappedPlace::controlThere() const {
    return PressedControl(router.objectAt(Engine::getInstance().toScreen(place)));
}
