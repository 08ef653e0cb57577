/*
 * Draws one emblem cell or hero slot from _vo, its table row and the selection in EmblemMgr.
 * draw() sets the whole face anew each time, so whoever changes the public fields or the selection
 * has to get it drawn again, as setInfo() does.
 */
#include "emblems/cards/EmblemItem.h"

#include "emblems/emblems/EmblemMgr.h"
#include "heroes/cards/growthRing.h"
#include "items/bag/ItemManager.h"

namespace {

// Ranks up to 7 get je01, 8 to 13 get je02, and 14 or more get je03.
std::string_view rankBadge(int rank) {
    constexpr int silverFrom = 8, goldFrom = 14;
    return rank >= goldFrom ? "emblem_icon_je03" : rank >= silverFrom ? "emblem_icon_je02" : "emblem_icon_je01";
}

std::string emptySlotPicture(int slot) {
    return slot > 0 ? "Assets/GoodsIcon/emblem/" + std::to_string(slot) + ".png" : "";
}

} // namespace

void EmblemItem::init() {
    ModuleBaseView::init();
    setUiRPath(LAYOUT);
}

void EmblemItem::onInitView() {
    card = CardFrame(*this, {"_N_canvas_iconbg", "_N_bitmap_goodicon", "_N_canvas_lvbg", "_N_label_lvnum"});
    draw();
}

void EmblemItem::setInfo(ItemRef item) {
    _vo = std::move(item);
    if (skin())
        draw();
}

void EmblemItem::PlayEffect(int type) {
    playGrowthRing(ring, *this, type == SUCCESS_RING);
}

void EmblemItem::draw() {
    const int worldId = _vo ? _vo->world_id : 0;
    const ItemCfg* row = _vo ? ItemManager::getInstance().get_cfg(_vo->cfg_id) : nullptr;
    name = _isEquip > 0 ? "slot" + std::to_string(_isEquip) : "item" + std::to_string(worldId);
    setShown("_N_canvas_choose_bg3", EmblemMgr::getInstance().isSelected(mode, worldId));
    setShown("_N_bitmap_rankbg", row != nullptr);
    setText("_N_label_ranknum", row ? std::to_string(_vo->rank) : "");
    // No item and an item without a table row end alike: the badge goes, and a slot shows the
    // picture of its number, while a grid cell passes an empty path.
    if (!row) {
        card.hideBadge();
        return card.showPicture(emptySlotPicture(_isEquip), CardFrame::plainGrade);
    }
    setTextureByName("_N_bitmap_rankbg", rankBadge(_vo->rank));
    card.showLevel(_vo->strong);
    card.showItem(*row);
}
