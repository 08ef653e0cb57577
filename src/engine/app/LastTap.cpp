#include "engine/app/LastTap.h"

#include "engine/app/Engine.h"
#include "engine/app/TouchRouter.h"

#include <algorithm>
#include <cmath>
#include <utility>

namespace {

std::vector<WeakRef<DisplayObject>> screensOnShow() {
    std::vector<WeakRef<DisplayObject>> screens;
    for (const Ref<DisplayObject>& layer : Engine::getInstance().stage().children())
        if (const auto* sprite = dynamic_cast<const Sprite*>(layer.get()))
            screens.insert(screens.end(), sprite->children().begin(), sprite->children().end());
    return screens;
}

// The stage itself hears every touch.
bool hitsNothing(const Touch& touch) {
    const DisplayObject* control = touch.target()->control();
    return !control || !control->parent();
}

} // namespace

bool LastTap::takesAlong(const Touch& begun, Point at) {
    const Press& press = presses.insert_or_assign(begun.id, pressAt(at, begun)).first->second;
    const bool isQuick = begun.timestamp - lastTaken < quickSeconds && begun.timestamp - time < longestSeconds;
    const bool isUnseen = begun.timestamp - cameUp < glanceSeconds;
    const bool isClose = std::hypot(at.x - place.x, at.y - place.y) < fingertip;
    if (!isClose || press.isLike(last) || !(isUncoveredTooEarly(press, begun.timestamp) || isQuick || isUnseen))
        return false;
    lastTaken = begun.timestamp;
    return true;
}

void LastTap::set(const Touch& ended, Point at, int tapNumber) {
    if (isInVain && hitsNothing(ended)) { // but the busy indicator
        lastTaken = ended.timestamp;
        return;
    }
    isInVain = false;
    last = presses[ended.id];
    number = tapNumber;
    screens = screensOnShow();
    place = at;
    lying = controlThere();
    time = lastTaken = ended.timestamp;
    if (const Ref<DisplayObject> screen = last.control.screen())
        screen->addEventListener(DisplayEvent::removedFromStage, {this, &LastTap::onScreenGone});
}

void LastTap::watch(double now) {
    constexpr double longestWait = 10; // for an answer
    if (number == 0 || now - time > longestWait)
        return;
    if (const PressedControl control = controlThere(); !(control == lying)) {
        lying = control;
        cameUp = now;
    }
}

PressedControl LastTap::controlThere() const {
    return PressedControl(router.objectAt(Engine::getInstance().toScreen(place)));
}

// A window that opens anew is something new, though it has the same controls.
void LastTap::onScreenGone(const Event& removal) {
    if (removal.currentTarget == last.control.screen().get())
        last = Press();
}

bool LastTap::isUncoveredTooEarly(const Press& press, double now) {
    const auto& isAwaited = Engine::getInstance().isTapAwaited;
    if (last.control.screen() || !isAwaited)
        return false;
    const bool wasInVain = std::exchange(isInVain, isAwaited(number));
    return (isInVain || (wasInVain && now - lastTaken < impatientSeconds)) &&
           std::ranges::any_of(screens, [&](const auto& screen) { return screen.lock() == press.control.screen(); });
}

Press LastTap::pressAt(Point at, const Touch& begun) const {
    constexpr double step = fingertip / 2;
    Press press{PressedControl(begun.target()), {}, std::llround(1000 * begun.timestamp)};
    for (double x = at.x - fingertip; x <= at.x + fingertip; x += step)
        for (double y = at.y - fingertip; y <= at.y + fingertip; y += step)
            press.within.emplace_back(router.objectAt(Engine::getInstance().toScreen({x, y})));
    return press;
}
