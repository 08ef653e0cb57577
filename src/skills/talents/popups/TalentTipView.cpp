/*
 * Sets up the talent help pop-up and loads one picture for each colour when the view is built.
 */
#include "skills/talents/popups/TalentTipView.h"

#include "core/display/PopKey.h"
#include "skills/talents/talentTextRules.h"

namespace {

constexpr int colorCount = 6;

} // namespace

void TalentTipView::init() {
    PopWindow::init();
    setUp({.key = PopKey::TALENT_TIP,
           .layout = "skill/talent_tip.ui",
           .layer = PopLayer::tips,
           .veil = Veil::dusk,
           .closeButton = "close_btn"});
}

void TalentTipView::onInitView() {
    // Counts from 1 because the same number ends the bitmap's name and selects the picture.
    for (int color = 1; color <= colorCount; ++color)
        bitmap("_N_bitmapex_gemon_" + std::to_string(color))->load(talentTextRules::picturePath(color));
}
