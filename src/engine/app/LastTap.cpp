#include "engine/app/LastTap.h"

#include "engine/app/Engine.h"
#include "engine/app/TouchRouter.h"

#include <algorithm>
#include <cmath>
#include <utility>

namespace {

std::vector<WeakRef<DisplayObject>> otherScreens(const Ref<DisplayObject>& tapped) {
    std::vector<WeakRef<DisplayObject>> screens;
    for (const Ref<DisplayObject>& layer : Engine::getInstance().stage().children())
        if (const auto* sprite = dynamic_cast<const Sprite*>(layer.get()))
            std::ranges::remove_copy(sprite->children(), std::back_inserter(screens), tapped);
    return screens;
}

// The stage itself hears every touch.
bool hearsNothing(DisplayObject* touched) {
    const DisplayObject* control = touched ? touched->control() : nullptr;
    return !control || !control->parent();
}

} // namespace

bool LastTap::takesAlong(const Touch& begun, Point at) {
    const double now = begun.timestamp, before = std::exchange(newest, now);
    const Press& press = presses.insert_or_assign(begun.id, pressAt(at, begun)).first->second;
    if (!isClose(at))
        return false;
    const bool wasInVain = before <= awaitedUntil && now - before < impatientSeconds && (lastTaken > time || !hasAsked);
    const double seen = now - (wasInVain ? stoppingSeconds : glanceSeconds);
    const bool isQuick = now - lastTaken < quickSeconds && now - time < longestSeconds;
    const bool isTaken = press.isLike(last) ? wasInVain && seen < awaitedUntil && awaitedUntil < now
                                            : isQuick || seen < cameUp || (seen < awaitedUntil && isUncovered(press));
    if (isTaken)
        lastTaken = now;
    return isTaken;
}

void LastTap::set(const Touch& ended, Point at) {
    if (hearsNothing(ended.target()) && isClose(at)) { // but the busy indicator
        if (newest <= awaitedUntil)
            lastTaken = ended.timestamp;
        return;
    }
    const Press& press = presses[ended.id];
    if (!isClose(at) || !press.isLike(last)) {
        isAwaited = {};
        awaitedUntil = never;
    }
    hasAsked = false;
    last = press;
    place = at;
    lying = PressedControl(objectThere());
    wasVeiled = false;
    time = lastTaken = ended.timestamp;
    const Ref<DisplayObject> screen = last.control.screen();
    screens = otherScreens(screen);
    if (screen)
        screen->addEventListener(DisplayEvent::removedFromStage, {this, &LastTap::onScreenGone});
}

void LastTap::noteAsking(std::function<bool()> isAnswerAwaited) {
    isAwaited = std::move(isAnswerAwaited);
    hasAsked = true;
}

void LastTap::watch(double now) {
    constexpr double longestWait = 10; // for an answer
    if (now - time > longestWait)
        return;
    if (isAwaited && isAwaited())
        awaitedUntil = now;
    DisplayObject* touched = objectThere();
    const bool isVeiled = hearsNothing(touched);
    if (PressedControl control(touched); !(control == lying)) {
        const Ref<DisplayObject> veil = wasVeiled ? lying.screen() : nullptr;
        if (!veil || veil->stage()) // a window fades in under one, and can be seen meanwhile
            cameUp = now;
        lying = std::move(control);
    }
    wasVeiled = isVeiled;
}

DisplayObject* LastTap::objectThere() const {
    return router.objectAt(Engine::getInstance().toScreen(place));
}

// A window that opens anew is something new, though it has the same controls.
void LastTap::onScreenGone(const Event& removal) {
    if (removal.currentTarget == last.control.screen().get())
        last = Press();
}

bool LastTap::isClose(Point at) const {
    return std::hypot(at.x - place.x, at.y - place.y) < fingertip;
}

bool LastTap::isUncovered(const Press& press) const {
    return !last.control.screen() &&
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
