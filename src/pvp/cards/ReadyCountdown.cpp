/*
 * Writes the whole seconds left until a moment of the server's clock into a label, then calls a
 * handler once. Each `tick` reads the clock anew and sets the timer for the next change, so late
 * ticks do not add up.
 */
#include "pvp/cards/ReadyCountdown.h"

#include "core/time/TimeMgr.h"
#include "engine/base/numbers.h"
#include "engine/text/TextField.h"

#include <cmath>

void ReadyCountdown::start(Ref<TextField> target, int endSeconds, Handler<> whenEnded) {
    stop();
    label = std::move(target);
    end = endSeconds;
    ended = std::move(whenEnded);
    if (secondsLeft() > 0)
        tick();
}

void ReadyCountdown::stop() {
    timer.stop();
    if (label)
        label->setText("");
}

double ReadyCountdown::secondsLeft() const {
    return end - TimeMgr::getInstance().serverTimeSec();
}

void ReadyCountdown::tick() {
    if (const double left = secondsLeft(); left > 0) {
        label->setText("(" + std::to_string(toInt32(left)) + ")");
        // With 7.25 seconds left the label shows "(7)" and the timer waits 250 + 1 ms; the extra
        // one carries it past the whole second, to where "(6)" is due.
        return timer.start(toInt32(std::fmod(left, 1) * 1000) + 1, {this, &ReadyCountdown::tick});
    }
    stop();
    // The handler is taken out before it is called, so it can start a new countdown without its
    // own handler being wiped afterwards.
    std::exchange(ended, {})();
}
