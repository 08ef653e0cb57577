/*
 * A press under way sits in the juggler; the first frame at 200 ms or later turns it into a hold,
 * and a finger lifted before that frame makes it a tap.
 */
#include "ui/widgets/LongPress.h"

#include "engine/display/Touch.h"
#include "engine/loop/EventLoop.h"
#include "engine/motion/Juggler.h"

namespace {

constexpr Millis holdTime = 200;

} // namespace

void LongPress::begin(Handler<> whenHeld) {
    kind = tap;
    began = EventLoop::getInstance().now();
    held = std::move(whenHeld);
    Juggler::getInstance().add(this);
}

LongPress::Kind LongPress::end(const Touch& touch) {
    const Kind ended = touch.lost ? none : kind;
    cancel();
    return ended;
}

void LongPress::cancel() {
    kind = none;
    Juggler::getInstance().remove(this);
}

void LongPress::advanceTime(double) {
    if (EventLoop::getInstance().now() - began < holdTime)
        return;
    Juggler::getInstance().remove(this);
    kind = hold;
    // Emptied before it runs, so the handler can begin another press.
    std::exchange(held, {})();
}
