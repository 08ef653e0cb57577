/*
 * Turns the share of a tween's time that has passed into the share of its way, by a straight line
 * or a cubic curve.
 */
#include "engine/motion/Easing.h"

namespace {

constexpr double drawBack = 1.70158; // a tenth of the way

double cube(double value) {
    return value * value * value;
}

} // namespace

double ease(Easing easing, double ratio) {
    switch (easing) {
    case Easing::linear: return ratio;
    case Easing::easeIn: return cube(ratio);
    case Easing::easeOut: return 1 - cube(1 - ratio);
    // Negative until the ratio reaches about 0.63; at 0.5 it gives about -0.088.
    case Easing::easeInBack: return ratio * ratio * ((drawBack + 1) * ratio - drawBack);
    // Fast at both ends and slow in the middle: 0.25 gives (1 - 0.125) / 2 = 0.4375.
    case Easing::easeOutIn: return (1 + cube(2 * ratio - 1)) / 2;
    }
    return ratio;
}
