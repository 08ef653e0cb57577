#include "ui/widgets/LongPress.h"

#include "engine/display/Touch.h"

namespace {

constexpr Millis holdTime = 200;

} // namespace

void LongPress::begin(Handler<> held) {
    kind = tap;
    thirdTick.start(holdTime, {this, [this, held = std::move(held)] {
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
    thirdTick.stop();
}
