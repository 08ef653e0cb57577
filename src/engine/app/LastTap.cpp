/*
 * Decides whether a touch that begins near the last tap belongs to that tap and should count for
 * nothing. `takesAlong` records what lies under each new finger, `set` makes a finished touch the
 * new last tap, and `watch` notes in each frame how long an answer is still due. `set` clears
 * `hasAsked`, so `noteAsking` has to come after it for the same tap. Times are in seconds, and
 * `never` is minus infinity, so differences from it fail every "less than" test.
 */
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

} // namespace

bool LastTap::takesAlong(const Touch& begun, Point at) {
    const double now = begun.timestamp, before = std::exchange(newest, now);
    // Recorded before the early return, since `set` looks the press up by its finger when the
    // touch ends.
    const Press& press = presses.insert_or_assign(begun.id, pressAt(at, begun)).first->second;
    if (!place.contains(at))
        return false;
    if (before <= awaitedUntil && (lastTaken > time || !hasAsked))
        inVain = before;
    const bool isImpatient = now - inVain < impatientSeconds;
    const double seen = now - (isImpatient ? stoppingSeconds : glanceSeconds);
    const bool isQuick = now - lastTaken < quickSeconds && now - time < longestSeconds;
    // This holds even for the same control. After a tap in vain at 20.0 and an answer at 20.3, a
    // touch at 20.6 is taken: 0.6 is below 0.8, and 20.1 < 20.3 < 20.6.
    const bool wasUnderWay = isImpatient && seen < awaitedUntil && awaitedUntil < now;
    const bool isSame = press.isLike(last) && !place.wasAway();
    const bool isUnseen = isQuick || seen < place.cameUp() || (seen < awaitedUntil && isUncovered(press));
    const bool isTaken = wasUnderWay || (!isSame && isUnseen);
    if (isTaken)
        lastTaken = now;
    return isTaken;
}

void LastTap::set(const Touch& ended, Point at) {
    const Press& press = presses[ended.id];
    // A tap on something that hears nothing doesn't replace the last tap in that place.
    if (press.control.hearsNothing() && place.contains(at)) {
        if (newest <= awaitedUntil)
            lastTaken = ended.timestamp;
        return;
    }
    if (!place.contains(at)) {
        isAwaited = {};
        awaitedUntil = inVain = never;
    }
    hasAsked = false;
    last = press;
    place.set(at, press.control);
    time = lastTaken = ended.timestamp;
    const Ref<DisplayObject> screen = last.control.screen();
    screens = otherScreens(screen);
    if (screen)
        screen->addEventListener(DisplayEvent::removedFromStage, {this, &LastTap::onScreenGone});
}

void LastTap::noteAsking(std::function<bool()> isAnswerAwaited) {
    isAwaited = std::move(isAnswerAwaited);
    hasAsked = true;
    inVain = never;
}

void LastTap::watch(double now) {
    constexpr double longestWait = 10; // for an answer
    // After that neither the answer nor the place is followed any more.
    if (now - time > longestWait)
        return;
    if (isAwaited && isAwaited())
        awaitedUntil = now;
    place.watch(now);
}

// A window that opens anew is something new, though it has the same controls.
void LastTap::onScreenGone(const Event& removal) {
    // Screens of earlier taps still have this listener, and their removal must not clear the
    // present one.
    if (removal.currentTarget == last.control.screen().get())
        last = Press();
}

bool LastTap::isUncovered(const Press& press) const {
    return !last.control.screen() &&
           std::ranges::any_of(screens, [&](const auto& screen) { return screen.lock() == press.control.screen(); });
}

Press LastTap::pressAt(Point at, const Touch& begun) const {
    constexpr double fingertip = TappedPlace::fingertip, step = fingertip / 2;
    Press press{PressedControl(begun.target()), {}, std::llround(1000 * begun.timestamp)};
    // Feels around the point in steps of half a fingertip, about five by five places. `objectAt`
    // wants device pixels, hence `toScreen`.
    for (double x = at.x - fingertip; x <= at.x + fingertip; x += step)
        for (double y = at.y - fingertip; y <= at.y + fingertip; y += step)
            press.within.emplace_back(router.objectAt(Engine::getInstance().toScreen({x, y})));
    return press;
}
