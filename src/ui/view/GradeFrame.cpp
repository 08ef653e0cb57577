/*
 * Looks up a card's controls once, on construction, and draws picture, grade and badge into them.
 * Without a badge name those two controls stay unset, and the badge methods then throw.
 */
#include "ui/view/GradeFrame.h"

#include "core/color/Color.h"

#include <cmath>

namespace {

constexpr double badgePadding = 10;

} // namespace

GradeFrame::GradeFrame(BaseView& view, const Names& names, AnyControl parent)
    : frame(view.c(names.frame, parent)), picture(view.bitmap(names.picture, parent)) {
    if (names.badge.empty())
        return;
    badge = view.q(names.badge, parent);
    badgeText = view.t(names.badgeText, parent);
}

void GradeFrame::showPicture(const std::string& path, int grade) {
    frame->setStyle(Color::StarHeadTab(grade));
    picture->setVisible(!path.empty());
    picture->loadFitted(path);
}

void GradeFrame::showBadge(std::string_view text, std::optional<double> badgeWidth) {
    badgeText->setText(text);
    badgeText->setVisible(true);
    // Taken before the width changes. With x 80 and width 30 the right edge is 110; a text 41.2
    // wide makes the badge 42 + 10 = 52 wide and moves it to 58.
    const double right = badge->x() + badge->width();
    badge->setWidth(badgeWidth.value_or(std::ceil(badgeText->textWidth()) + badgePadding));
    badge->setX(right - badge->width());
    badge->setVisible(true);
}

void GradeFrame::showLevel(int level) {
    showBadge("Lv." + std::to_string(level));
}

void GradeFrame::hideBadge() {
    badge->setVisible(false);
    badgeText->setVisible(false);
}
