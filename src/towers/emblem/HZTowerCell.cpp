/*
 * Draws one half of the shown big level as five marks, the strip's index choosing the half. It
 * redraws when the layout is ready, when the index changes and when the model announces another
 * floor. The floors are fetched anew for each drawing, so nothing here can go stale.
 */
#include "towers/emblem/HZTowerCell.h"

#include "towers/emblem/HZCopyEventDefine.h"
#include "towers/emblem/HZCopyMgr.h"

#include <algorithm>

namespace {

constexpr std::size_t marks = 5;
constexpr std::string_view litMark = "copyemblem_icon_bz02", darkMark = "copyemblem_icon_bz01";

} // namespace

void HZTowerCell::init() {
    CyclePanelCell::init();
    emblemTower().addEventListener(HZCopyEventDefine::HZTOWER_CHANGE, {this, &HZTowerCell::draw});
    setUiRPath("copy/copy_tower.ui");
}

void HZTowerCell::onInitView() {
    draw();
}

void HZTowerCell::setIndex(int half) {
    CyclePanelCell::setIndex(half);
    draw();
}

// True for the half with the shown floor: in a level of ten, the seventh floor makes index 1
// active. Without a shown floor the list is empty and neither half is.
bool HZTowerCell::dataActive() const {
    return std::ranges::count(emblemTower().getDivideArrByIndex(index()), emblemTower().freshCopyVo()) > 0;
}

void HZTowerCell::draw() {
    if (!skin())
        return;
    const HZCopyMgr::Floors floors = emblemTower().getDivideArrByIndex(index());
    // Runs over the marks, not the floors, so a short half has its spare marks darkened and their
    // numbers cleared. The test for null keeps a spare mark from matching a missing shown floor
    // and lighting up.
    for (std::size_t place = 0; place < marks; ++place) {
        const HZCopyVo* floor = place < floors.size() ? floors[place] : nullptr;
        const std::string number = std::to_string(place + 1);
        setTextureByName("_N_bitmap_tower_" + number,
                         floor && floor == emblemTower().freshCopyVo() ? litMark : darkMark);
        setText("_N_label_tower_" + number, floor ? std::to_string(floor->secondLev) : "");
    }
}
