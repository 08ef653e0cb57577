/*
 * Animates a card by one counter that runs through phases of 50 frames, showing the present
 * standing in one phase and the coming one in the next. Both fade in and out, so the values change
 * while they are invisible. start has to come first: it stores the preview and sets the resting
 * look that nextFrame leaves alone when there is no preview.
 */
#include "growth/levels/LevelBlink.h"

#include "core/color/Color.h"
#include "engine/display/EndlessMotion.h"
#include "heroes/cards/YLMercView.h"

namespace {

constexpr int framesPerPhase = 50;
constexpr std::uint32_t presentLevelColor = 0xF8AD02;
constexpr std::string_view presentBar = "Canvas11", comingBar = "Canvas12";

void setGainsAlpha(YLMercView& card, double alpha) {
    for (const auto& gain : {card._atkAdd, card._defAdd, card._hpAdd})
        gain->setAlpha(alpha);
}

} // namespace

void LevelBlink::start(YLMercView& card, const std::optional<LevelPreview>& wanted) {
    preview = wanted;
    counter = 1;
    card._bar->setStyle(presentBar);
    card._bar->setAlpha(1);
    card._txtLv->setColor(presentLevelColor);
    card._txtLv->setAlpha(1);
    setGainsAlpha(card, 0);

    // The text is empty without a preview or without gains, so the labels stay blank even while
    // the bar blinks.
    const auto gain = [&](int LevelPreview::Gains::*field) {
        return preview && preview->gains ? "+" + std::to_string(*preview->gains.*field) : "";
    };
    card._atkAdd->setText(gain(&LevelPreview::Gains::attack));
    card._defAdd->setText(gain(&LevelPreview::Gains::defence));
    card._hpAdd->setText(gain(&LevelPreview::Gains::health));
}

void LevelBlink::nextFrame(YLMercView& card) {
    if (!preview)
        return;
    if (counter > framesPerPhase) {
        showsNew = !showsNew;
        counter = 1;
    }
    // A triangle: frame 1 gives 0.04, frame 25 gives 1 and frame 50 gives 0, after which the phase
    // flips.
    const double alpha = 2.0 * std::min(counter, framesPerPhase - counter) / framesPerPhase;
    const LevelPreview::Standing& standing = showsNew ? preview->after : preview->before;
    ++counter;

    const EndlessMotion motion;
    setGainsAlpha(card, showsNew ? alpha : 0);
    card._bar->setStyle(showsNew ? comingBar : presentBar);
    card._bar->setScaleX(standing.bar);
    card._bar->setAlpha(alpha);
    card._txtLv->setText("Lv." + std::to_string(standing.level));
    // When the food doesn't suffice for a level, the level stays steady in the colour that start
    // gave it, and only the bar fades.
    if (preview->after.level != preview->before.level) {
        card._txtLv->setColor(showsNew ? Color::COLOR_GREEN : presentLevelColor);
        card._txtLv->setAlpha(alpha);
    }
}
