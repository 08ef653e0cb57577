#include "treasures/cards/Stepper.h"

namespace {

constexpr Millis tickInterval = 30;
constexpr int ticksOfATap = 3;

} // namespace

void Stepper::attach(DisplayObject& down, DisplayObject& up, Step takeStep) {
    step = std::move(takeStep);
    down.addTouchListener({this, [this](TouchEvent& event) { onTouch(event, -1); }});
    up.addTouchListener({this, [this](TouchEvent& event) { onTouch(event, 1); }});
    up.addEventListener(DisplayEvent::removedFromStage, {this, &Stepper::stop});
}

void Stepper::stop() {
    direction = 0;
    ticker.stop();
}

void Stepper::onTouch(const TouchEvent& event, int by) {
    const Touch* touch = event.touch();
    if (!touch)
        return;
    if (touch->phase == TouchPhase::began) {
        direction = by;
        ticks = 1;
        ticker.repeat(tickInterval, {this, &Stepper::tick});
    } else if (touch->phase == TouchPhase::ended || touch->dragged) {
        const bool isTap = direction == by && ticks <= ticksOfATap && !touch->lost && !touch->dragged;
        stop();
        if (isTap)
            step(by);
    }
}

void Stepper::tick() {
    if (++ticks > ticksOfATap && !step(direction))
        stop();
}
