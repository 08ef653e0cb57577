#include "towers/emblem/HZTowerCell.h"

#include "towers/emblem/HZCopyEventDefine.h"
#include "towers/emblem/HZCopyMgr.h"

#include <algorithm>

namespace {

constexpr std::size_t marks = 5;
constexpr std::string_view litMark = "copyemblem_icon_bz02", darkMark = "copyemblem_icon_bz01";

HZCopyMgr& tower() {
    return HZCopyMgr::getInstance();
}

} // namespace

void HZTowerCell::init() {
    CyclePanelCell::init();
    tower().addEventListener(HZCopyEventDefine::HZTOWER_CHANGE, {this, &HZTowerCell::draw});
    setUiRPath("copy/copy_tower.ui");
}

void HZTowerCell::onInitView() {
    draw();
}

void HZTowerCell::setIndex(int half) {
    CyclePanelCell::setIndex(half);
    draw();
}

bool HZTowerCell::dataActive() const {
    return std::ranges::count(tower().getDivideArrByIndex(index()), tower().freshCopyVo()) > 0;
}

void HZTowerCell::draw() {
    if (!skin())
        return;
    const HZCopyMgr::Floors floors = tower().getDivideArrByIndex(index());
    for (std::size_t place = 0; place < marks; ++place) {
        const HZCopyVo* floor = place < floors.size() ? floors[place] : nullptr;
        const std::string number = std::to_string(place + 1);
        setTextureByName("_N_bitmap_tower_" + number, floor && floor == tower().freshCopyVo() ? litMark : darkMark);
        setText("_N_label_tower_" + number, floor ? std::to_string(floor->secondLev) : "");
    }
}
