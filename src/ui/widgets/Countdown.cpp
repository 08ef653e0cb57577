/*
 * Writes the time left into a label and sleeps until the shown second changes. `show` sets the
 * next timer each time; a wake off the stage sets none, and the label's return to the stage calls
 * `show` again.
 */
#include "ui/widgets/Countdown.h"

#include "core/time/TimeMgr.h"
#include "engine/text/TextField.h"

#include <cmath>

void Countdown::start(Ref<TextField> target, double endSeconds, CountdownOptions how) {
    stop();
    label = std::move(target);
    end = endSeconds;
    options = std::move(how);
    label->addEventListener(DisplayEvent::addedToStage, {this, &Countdown::show});
    show();
}

void Countdown::stop() {
    timer.stop();
    if (const Ref<TextField> left = std::exchange(label, nullptr))
        left->removeEventListener(DisplayEvent::addedToStage, {this, &Countdown::show});
}

// Not a number until the server has told its time.
double Countdown::millisLeft() const {
    return end * 1000 - TimeMgr::getInstance().serverTime();
}

void Countdown::show() {
    if (!label)
        return;
    const std::string timeLeft = TimeUtil::getTimeStr(end, options.format);
    label->setText(options.wording ? options.wording(timeLeft) : timeLeft);

    const double left = millisLeft();
    // With 12345 ms left it waits 346, just past the change of second; with 300 left it waits 300.
    // At 0 or less the timer still runs, so that `ended` comes from `onWake`.
    const double untilNextChange = !std::isfinite(left) ? 1000
                                   : left <= 0          ? 0
                                                        : std::min(std::fmod(left, 1000) + 1, left);
    timer.start(static_cast<Millis>(std::ceil(untilNextChange)), {this, &Countdown::onWake});
}

void Countdown::onWake() {
    if (!label->stage())
        return;
    show();
    if (millisLeft() <= 0) {
        stop();
        // The options are emptied before the call, so `ended` may start a new countdown with its
        // own.
        std::exchange(options, {}).ended();
    }
}
