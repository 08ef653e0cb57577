/*
 * Fades in an icon with its amount while it rises from its present place, then holds it for a time
 * that shrinks with the run's speed, 750 ms at double speed, before the base class reports the
 * end.
 */
#include "battle/map/GainUp.h"

#include "battle/run/StepHandOut.h"
#include "engine/motion/Tween.h"
#include "engine/text/TextField.h"

namespace {

constexpr double labelWidth = 250, labelHeight = 40;
constexpr double firstAlpha = 0.3, riseHeight = 40;
constexpr Millis stayTime = 1500;

} // namespace

void GainUp::setGain(int gainType, int amount, bool isNewMap) {
    removeChild(label);
    label = add<TextField>(
        labelWidth, labelHeight, "+ " + std::to_string(amount),
        TextFormat{.fontName = std::string(gameFontName), .size = 36, .color = 0xFFFF00, .hAlign = HAlign::left});
    setAlpha(firstAlpha);
    tween().moveTo(x(), y() - riseHeight).fadeTo(1);
    // Comes last, because an icon that needs no loading calls `onShown` at once, and that places
    // the label.
    setEffect({UnitType::CAIJI_GAIN, std::to_string(gainType), true}, isNewMap);
}

void GainUp::onShown(const Rect& icon) {
    label->setPosition(icon.right(), icon.center().y - labelHeight / 2);
}

void GainUp::complete() {
    stay.start(stayTime / StepHandOut::multiple, {this, [this] { MSUnit::complete(); }});
}

void GainUp::dispose() {
    stay.stop();
    MSUnit::dispose();
}
