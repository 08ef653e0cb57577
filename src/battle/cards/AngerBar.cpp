/*
 * Shows anger as a bar that grows to its new width, with figures beside it, and starts or ends a
 * pulsing sign when the bar becomes full or stops being so.
 */
#include "battle/cards/AngerBar.h"

#include "engine/base/numbers.h"

#include <algorithm>
#include <cmath>

namespace {

constexpr double growSeconds = 0.2, pulseSeconds = 0.2, pulseAlpha = 0.5;

} // namespace

AngerBar::AngerBar(const BaseView& screen)
    : track(screen.q("_N_canvas_anger_track")), bar(screen.q("_N_bitmapex_bot_1")),
      fullSign(screen.q("_N_bitmapex_max")), label(screen.t("_N_label_anger")), fullWidth(bar->width()) {
    // Comes after `fullWidth` was measured, since it sets the bar's width to 0.
    clear();
}

void AngerBar::update(double anger, int maxAnger, bool isShown) {
    track->setVisible(isShown);
    bar->setVisible(isShown);
    label->setVisible(isShown);

    // A maximum of 0 counts as empty and avoids the division. Anger 50 of 200 gives 0.25, so a bar
    // 130 wide grows to 32.
    const double progress = maxAnger > 0 ? std::clamp(anger / maxAnger, 0.0, 1.0) : 0;
    growth.stop();
    growth.then(bar.get(), growSeconds).animate("width", std::floor(fullWidth * progress));
    label->setText(std::to_string(toInt32(anger)) + "/" + std::to_string(maxAnger));
    showFull(isShown && progress >= 1);
}

void AngerBar::clear() {
    growth.stop();
    bar->setWidth(0);
    label->setText({});
    showFull(false);
}

// Updates that change nothing return early, so the pulse isn't restarted.
void AngerBar::showFull(bool full) {
    if (full == showsFull())
        return;
    fullSign->setVisible(full);
    fullSign->setAlpha(1);
    pulsing.stop();
    if (full)
        pulse();
}

// Calls itself after each fade out and in, until `showFull` stops the group.
void AngerBar::pulse() {
    pulsing.then(fullSign.get(), pulseSeconds).fadeTo(pulseAlpha);
    pulsing.then(fullSign.get(), pulseSeconds).fadeTo(1).onComplete = {this, &AngerBar::pulse};
}
