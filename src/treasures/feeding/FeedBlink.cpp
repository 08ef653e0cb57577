#include "treasures/feeding/FeedBlink.h"

#include "core/color/Color.h"
#include "engine/display/EndlessMotion.h"

namespace {

constexpr int period = 50, heldFrames = 40;
constexpr std::uint32_t presentColor = 0xF8AD02;
constexpr std::string_view presentBar = "Canvas11", comingBar = "Canvas12";

} // namespace

void FeedBlink::attach(Control<TextField> level, Control<TextField> value, Control<Canvas> expBar) {
    levelLabel = std::move(level);
    valueLabel = std::move(value);
    bar = std::move(expBar);
}

void FeedBlink::show(const feedRules::Forecast& wanted, Texts atRest, Texts now, Texts after) {
    forecast = wanted;
    resting = std::move(atRest);
    present = std::move(now);
    coming = std::move(after);
    draw();
}

void FeedBlink::nextFrame() {
    if (!forecast.blinks())
        return;
    if (hold > 0) {
        --hold;
        return;
    }
    if (counter > period) {
        showsComing = !showsComing;
        counter = 0;
    }
    if (++counter == period / 2)
        hold = heldFrames;
    const EndlessMotion motion;
    draw();
}

std::string FeedBlink::levelText(int level, int topLevel) {
    return "Lv." + std::to_string(level) + "/" + std::to_string(topLevel);
}

void FeedBlink::draw() {
    const bool blinks = forecast.blinks();
    const bool isComing = blinks && showsComing, gainsLevels = forecast.after.lv != forecast.now.lv;
    const double alpha = blinks ? std::max(0.0, 2.0 * std::min(counter, period - counter) / period) : 1;
    const Texts& texts = !blinks ? resting : isComing ? coming : present;

    levelLabel->setText(texts.level);
    valueLabel->setText(texts.value);
    for (TextField* label : {&*levelLabel, &*valueLabel}) {
        label->setColor(isComing && gainsLevels ? Color::COLOR_GREEN : presentColor);
        label->setAlpha(gainsLevels ? alpha : 1);
    }
    if (const std::string_view style = isComing ? comingBar : presentBar; bar->styleName() != style)
        bar->setStyle(style);
    bar->setScaleX(isComing ? forecast.fillAfter : forecast.fillNow);
    bar->setAlpha(alpha);
}
