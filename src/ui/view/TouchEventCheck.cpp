/*
 * Measures a touch from the control's corner on the stage and compares it with the unscaled size.
 */
#include "ui/view/TouchEventCheck.h"

#include "engine/display/TouchEvent.h"

bool TouchEventCheck::isEffectTouch(const Touch& touch, const DisplayObject& control) {
    const Rect own = control.getBounds(&control);
    const Point corner = control.localToGlobal({own.x, own.y});
    const auto covers = [&](double dx, double dy) { return dx >= 0 && dx <= own.width && dy >= 0 && dy <= own.height; };
    // With only the x axis mirrored, a touch 10 left of the corner and 5 below it gives -10 and
    // -5, which the second test accepts for a control of 20 by 20.
    const double mirrored = control.scaleX() * control.scaleY() < 0 ? -1 : 1;
    const double dx = touch.position.x - corner.x, dy = (touch.position.y - corner.y) * mirrored;
    return covers(dx, dy) || covers(-dx, -dy);
}

bool TouchEventCheck::isRelease(const TouchEvent& event) {
    const Touch* touch = event.touch(TouchPhase::ended);
    return touch && !touch->lost;
}
