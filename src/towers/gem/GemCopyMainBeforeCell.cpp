/*
 * Draws the floors of a big floor with their numbers, once when the cell is built and again on
 * `GEMCOPY_CHANGE`.
 */
#include "towers/gem/GemCopyMainBeforeCell.h"

#include "core/tables/LanguageConfig.h"
#include "towers/gem/GemCopyMgr.h"
#include "towers/gem/GemcopyCtrl.h"

namespace {

constexpr int beforeNumberText = 676, afterNumberText = 677;
constexpr std::string_view litTower = "copy_gem_tower1", darkTower = "copy_gem_tower2";

} // namespace

void GemCopyMainBeforeCell::init() {
    CyclePanelCell::init();
    setUiRPath("copy/main_before_tower.ui");
}

void GemCopyMainBeforeCell::onInitView() {
    GemcopyCtrl::getInstance().addEventListener(GemcopyCtrl::GEMCOPY_CHANGE, {this, &GemCopyMainBeforeCell::draw});
    // The event tells of later states, so the one already here is drawn at once.
    draw();
}

void GemCopyMainBeforeCell::draw() {
    // Floors and controls both count from 1: at small floor 3, `tower_item_3` is lit and the
    // others are dark.
    for (int floor = 1; floor <= GemCopyVo::floorsInBigFloor; ++floor) {
        const std::string number = std::to_string(floor);
        setTextureByName("tower_item_" + number,
                         floor == GemCopyMgr::getInstance().getCurSmallBout() ? litTower : darkTower);
        setText("tower_label_" + number,
                LanguageConfig::Get(beforeNumberText) + number + LanguageConfig::Get(afterNumberText));
    }
}
