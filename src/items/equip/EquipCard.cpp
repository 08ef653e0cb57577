/*
 * Draws the picture and the badge of a cell that may be given new contents while an earlier
 * picture is still loading.
 */
#include "items/equip/EquipCard.h"

#include "core/color/Color.h"

#include <cmath>

namespace {

constexpr double badgePadding = 10;

} // namespace

void EquipCard::showPicture(const std::string& path, int grade) {
    c("_tab")->setStyle(Color::StarHeadTab(grade));
    setShown("_head", !path.empty());
    // The exchange stores the new path and returns the old one. A changed path clears the old
    // picture at once; the same path keeps it, without a flicker.
    if (std::exchange(wantedPicture, path) != path)
        bitmap("_head")->setTexture(nullptr);
    if (path.empty())
        return;
    loadOnceTextures(path, {this, [this, path] {
                                if (path == wantedPicture)
                                    setTextureByName("_head", texture(path));
                            }});
}

void EquipCard::showBadge(std::string_view text, double badgeWidth) {
    show("_lv", "_lv_bg");
    t("_lv")->setText(text);
    const auto ground = q("_lv_bg");
    // Taken before the width changes: x 60 and width 40 end at 100, so a new width of 55 moves x
    // to 45.
    const double right = ground->x() + ground->width();
    ground->setWidth(badgeWidth);
    ground->setX(right - ground->width());
}

void EquipCard::showLevel(int level) {
    const std::string text = "Lv." + std::to_string(level);
    // Set before measuring, because the width depends on the text. A text 41.2 wide gives a badge
    // of 42 + 10 = 52.
    t("_lv")->setText(text);
    showBadge(text, std::ceil(t("_lv")->textWidth()) + badgePadding);
}

void EquipCard::hideBadge() {
    hide("_lv", "_lv_bg");
}
