/*
 * Switches the report's ground between 160 and 340 high and then sets the panel's foot back to
 * 635. The sign of the arrow's scale is the only record of the present height.
 */
#include "battle/screen/ReportPanel.h"

namespace {

constexpr double shortHeight = 160, tallHeight = 340;
constexpr double foot = 635;

} // namespace

ReportPanel::ReportPanel(const BaseView& screen)
    : panel(screen.q("_reportPanel")), arrow(screen.q("_bmExReportSlide")), ground(screen.q("_bg", panel)) {
    panel->setVisible(false);
}

void ReportPanel::toggleHeight() {
    const bool tall = arrow->scaleY() > 0;
    arrow->setScaleY(tall ? -1 : 1);
    // A flipped arrow extends upwards from its position, so it is moved down by its own height to
    // stay in place.
    arrow->setY(tall ? arrow->height() : 0);
    ground->setHeight(tall ? tallHeight : shortHeight);
    panel->setY(foot - panel->height());
}
