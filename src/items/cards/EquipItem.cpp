/*
 * Draws an item, or the placeholder of an empty slot, into one cell. An item may arrive before the
 * layout: `setInfo` then only stores it, and `onInitView` draws it once the controls exist. Later
 * calls redraw at once.
 */
#include "items/cards/EquipItem.h"

#include "core/assets/ColorImageMgr.h"
#include "items/equip/EquipMgr.h"
#include "items/equip/equipRules.h"

namespace {

constexpr double strengtheningBadgeWidth = 80;

} // namespace

// Slots 1 to 4 map to the pictures "a" to "d".
std::string EquipItem::emptySlotPicture(int slot) {
    if (slot < 1 || slot > SLOTS)
        return {};
    return std::string("Assets/GoodsIcon/") + "abcd"[slot - 1] + ".png";
}

void EquipItem::init() {
    ModuleBaseView::init();
    setUiRPath(layoutFile);
}

void EquipItem::onInitView() {
    card = CardFrame(*this, {"_tab", "_head", "_lv_bg", "_lv"});
    const auto head = q("_head");
    cover = ColorImageMgr::getColorImage(head->width(), head->height(), ColorImageMgr::ALPHA_RED_77);
    cover->setPosition(head->x(), head->y());
    Sprite& controls = *head->parent();
    // Directly above the picture, so that the veil tints it. The tick is added last to lie over
    // the veil.
    controls.addChildAt(cover, controls.getChildIndex(head.get()) + 1);
    controls.addChild(q("_gou"));
    draw();
}

void EquipItem::setInfo(ItemRef item) {
    _vo = std::move(item);
    // `cover` is created in `onInitView`, so it tells whether there are controls to draw into.
    if (cover)
        draw();
}

bool EquipItem::isChosen(int worldId) const {
    return worldId == EquipMgr::getInstance()._ItemID;
}

// Only grid cells are veiled, and only while a hero is shown.
bool EquipItem::isMasked(const ItemCfg& row) const {
    const auto& hero = EquipMgr::getInstance()._mercBase;
    return _isEquip == 0 && hero && !equipRules::mayWear(*hero, row);
}

void EquipItem::draw() {
    const ItemCfg* row = _vo ? ItemManager::getInstance().get_cfg(_vo->cfg_id) : nullptr;
    const bool isNew = _vo && _vo->state == ItemState::NEW && _isEquip == 0;
    _hasMask = row && isMasked(*row);

    cover->setVisible(_hasMask);
    // An empty cell gets no tick, whatever id is marked.
    setShown("_gou", _vo && !_vo->isEmptyCell() && isChosen(_vo->world_id));
    setShown("_new", isNew);
    setShown("_new_bg", isNew);
    // The cell is reused, so the previous item's star and badge must go first.
    hide("_N_bitmap_star");
    card.hideBadge();
    if (row)
        showItem(*row);
    else
        card.showPicture(emptySlotPicture(_isEquip), CardFrame::plainGrade);
}

// `_vo` is set here, since `draw` finds a row only through it.
void EquipItem::showItem(const ItemCfg& row) {
    if (row.type_1 == ItemType::EQUIPMENT) {
        card.showLevel(row.level);
    } else {
        show("_N_bitmap_star");
        card.showBadge("+" + std::to_string(_vo->strong), strengtheningBadgeWidth);
    }
    card.showItem(row);
}
