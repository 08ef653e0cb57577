#include "engine/app/TappedPlace.h"

#include <cmath>

TappedPlace::TappedPlace(int tap, Point place, const PressedControl& tapped, double now)
    : tap(tap), place(place), time(now), tapped(tapped), lying(tapped), since(now - glance) {}

bool TappedPlace::isNear(Point at) const {
    return std::hypot(at.x - place.x, at.y - place.y) < fingertip;
}

bool TappedPlace::takes(const PressedControl& control, double now) {
    const bool wasThere = control == tapped || control.liesBelow(tapped);
    const bool isTaken = wasThere ? !isAwaiting(now) : now - since >= glance;
    if (!isTaken)
        since = now;
    isImpatient |= !isTaken || control.hearsNothing();
    return isTaken;
}

void TappedPlace::noteAnswer(double now) {
    deafUntil = now + (isImpatient ? glance : reflex);
}

bool TappedPlace::isAwaiting(double now) const {
    return !isShown && (now < deafUntil || (isAnswerDue && isAnswerDue()));
}

void TappedPlace::watch(const PressedControl& lies, double now) {
    if (lies == lying)
        return;
    if (!lying.isUnseen())
        since = now;
    lying = lies;
}
