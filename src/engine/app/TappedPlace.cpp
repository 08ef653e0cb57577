/*
 * Judges whether a further tap near an earlier one counts, by how long the present state has
 * lasted. watch() and noteAnswer() restart that time, and takes() measures against it.
 */
#include "engine/app/TappedPlace.h"

#include <cmath>

// Starting a glance back lets a quick second tap on the same control pass, even at the doubled
// reflex of 0.2.
TappedPlace::TappedPlace(int tap, Point place, const PressedControl& tapped, double now)
    : tap(tap), place(place), time(now), tapped(tapped), lying(tapped), since(now - glance) {}

bool TappedPlace::isNear(Point at, const PressedControl& control) const {
    const double reach = tapped.liesBelow(control) ? thumb : fingertip;
    return std::hypot(at.x - place.x, at.y - place.y) < reach || tapped.isSameCell(control);
}

bool TappedPlace::takes(const PressedControl& control, double now) {
    const double look = (wasThere(control) ? reflex : glance) * (isImpatient ? 2 : 1);
    const bool isTaken = now - since >= look && !(wasThere(control) && isAwaiting());
    isImpatient |= !isTaken || control.hearsNothing();
    return isTaken;
}

void TappedPlace::noteAnswer(double now) {
    if (!isShown && wasThere(lying))
        since = now;
}

void TappedPlace::watch(const PressedControl& lies, double now) {
    if (lies == lying)
        return;
    if (!lying.isUnseen())
        since = now;
    lying = lies;
}
