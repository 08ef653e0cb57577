/*
 * Moves one diamond a frame at a time, with size, speed, delay and column drawn by chance in
 * `init`.
 */
#include "welfare/crystal/DropEffect.h"

#include "engine/base/chance.h"
#include "ui/style/UIConst.h"

#include <cmath>

namespace {

// `lap` less `bottom` must exceed the top speed of 17. From 639 a diamond reaches 656 at most, so
// each pass has a frame from 640 on, where the column changes and a stop takes effect.
constexpr double fieldWidth = 640, startY = -100, bottom = 640, lap = 660;
constexpr double longestDelay = 80;
constexpr int leastSpeed = 8, speedCount = 10;
constexpr Point fullSize{46, 42};

} // namespace

void DropEffect::init() {
    Canvas::init();
    setStyle(UIConst::TEXTURE_DIAMOND);
    setSize(fullSize.x, fullSize.y);
    setScale(chance::fraction());
    speed = leastSpeed + static_cast<int>(chance::below(speedCount));
    delay = longestDelay * chance::fraction();
    takeAnyColumn();
    setY(startY);
    setVisible(false);
}

void DropEffect::takeAnyColumn() {
    setX(fieldWidth * chance::fraction());
}

void DropEffect::Drop() {
    if (dropOver)
        return;
    if (delay > 0) {
        --delay;
        return;
    }
    if (y() >= bottom) {
        takeAnyColumn();
        dropOver = stopped;
    }
    setVisible(!dropOver);
    setY(std::fmod(y() + speed, lap));
}
