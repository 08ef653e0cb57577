#include "engine/app/TappedPlace.h"

#include "engine/app/Engine.h"
#include "engine/app/TouchRouter.h"

#include <cmath>

namespace {

// A window fades in under a veil, and can be seen meanwhile.
bool wasVeil(const PressedControl& control) {
    const Ref<DisplayObject> screen = control.screen();
    return control.hearsNothing() && screen && !screen->stage();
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
    if (!wasVeil(lying))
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
