/*
 * Tells a tap from a hold with a single timer. A press starts it at 300 ms; a release before that
 * takes one step, otherwise `stepOn` takes the first step and starts the timer again for the next.
 */
#include "treasures/cards/Stepper.h"

namespace {

constexpr Millis longestTap = 300, stepInterval = 30;

} // namespace

void Stepper::attach(DisplayObject& down, DisplayObject& up, Step takeStep) {
    step = std::move(takeStep);
    down.addTouchListener({this, [this](TouchEvent& event) { onTouch(event, -1); }});
    up.addTouchListener({this, [this](TouchEvent& event) { onTouch(event, 1); }});
    up.addEventListener(DisplayEvent::removedFromStage, {this, &Stepper::stop});
}

void Stepper::stop() {
    tapping = 0;
    nextStep.stop();
}

void Stepper::onTouch(const TouchEvent& event, int by) {
    const Touch* touch = event.touch();
    if (!touch)
        return;
    if (touch->phase == TouchPhase::began) {
        tapping = by;
        nextStep.start(longestTap, {this, [this, by] { stepOn(by); }});
    } else if (touch->phase == TouchPhase::ended || touch->dragged) {
        // Has to be worked out before `stop`, which sets `tapping` to 0. After a hold it is 0
        // already, so letting go adds no further step.
        const bool isTap = tapping == by && !touch->lost && !touch->dragged;
        stop();
        if (isTap)
            step(by);
    }
}

void Stepper::stepOn(int by) {
    tapping = 0;
    // A refused step, such as one past the highest count, ends the repeat until the next press.
    if (step(by))
        nextStep.start(stepInterval, {this, [this, by] { stepOn(by); }});
}
