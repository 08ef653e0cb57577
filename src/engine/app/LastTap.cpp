#include "engine/app/LastTap.h"

#include "engine/app/Engine.h"
#include "engine/app/TouchRouter.h"

#include <cmath>

bool LastTap::takesAlong(const Touch& begun, Point at) {
    const Press& press = presses.insert_or_assign(begun.id, pressAt(at, begun.target())).first->second;
    const bool isQuick = begun.timestamp - lastTaken < quickSeconds && begun.timestamp - time < longestSeconds;
    const bool isClose = std::hypot(at.x - place.x, at.y - place.y) < fingertip;
    if (!isQuick || !isClose || press.isLike(last))
        return false;
    lastTaken = begun.timestamp;
    return true;
}

void LastTap::set(const Touch& ended, Point at) {
    last = presses[ended.id];
    place = at;
    time = lastTaken = ended.timestamp;
    if (const Ref<DisplayObject> screen = last.control.screen())
        screen->addEventListener(DisplayEvent::removedFromStage, {this, &LastTap::onScreenGone});
}

// A window that opens anew is something new, though it has the same controls.
void LastTap::onScreenGone(const Event& removal) {
    if (removal.currentTarget == last.control.screen().get())
        last = Press();
}

Press LastTap::pressAt(Point at, DisplayObject* touched) const {
    constexpr double step = fingertip / 2;
    Press press{PressedControl(touched), {}};
    for (double x = at.x - fingertip; x <= at.x + fingertip; x += step)
        for (double y = at.y - fingertip; y <= at.y + fingertip; y += step)
            press.within.emplace_back(router.objectAt(Engine::getInstance().toScreen({x, y})));
    return press;
}
