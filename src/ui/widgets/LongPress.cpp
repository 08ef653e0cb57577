#include "ui/widgets/LongPress.h"

#include "engine/display/Touch.h"

namespace {

constexpr Millis tickTime = 100;
constexpr int ticksOfAHold = 3;

} // namespace

void LongPress::begin(Handler<> held) {
    kind = tap;
    ticks = 1;
    nextTick.repeat(tickTime, {this, [this, held = std::move(held)] {
                                   if (++ticks < ticksOfAHold)
                                       return;
                                   nextTick.stop();
                                   kind = hold;
                                   held();
                               }});
}

LongPress::Kind LongPress::end(const Touch& touch) {
    const Kind ended = touch.lost ? none : kind;
    cancel();
    return ended;
}

void LongPress::cancel() {
    kind = none;
    nextTick.stop();
}
