#include "items/cards/EquipItem.h"

#include "core/assets/ColorImageMgr.h"
#include "items/equip/EquipMgr.h"
#include "items/equip/equipRules.h"

namespace {

constexpr double strengtheningBadgeWidth = 80;

} // namespace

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
    controls.addChildAt(cover, controls.getChildIndex(head.get()) + 1);
    controls.addChild(q("_gou"));
    draw();
}

void EquipItem::setInfo(ItemRef item) {
    _vo = std::move(item);
    if (cover)
        draw();
}

void EquipItem::draw() {
    const EquipMgr& screen = EquipMgr::getInstance();
    const ItemCfg* row = _vo ? ItemManager::getInstance().get_cfg(_vo->cfg_id) : nullptr;
    const bool inGrid = _isEquip == 0;
    const bool isNew = _vo && _vo->state == ItemState::NEW && inGrid;
    _hasMask = row && inGrid && screen._mercBase && !equipRules::mayWear(*screen._mercBase, *row);

    cover->setVisible(_hasMask);
    setShown("_gou", _vo && !_vo->isEmptyCell() && _vo->world_id == screen._ItemID);
    setShown("_new", isNew);
    setShown("_new_bg", isNew);
    hide("_N_bitmap_star");
    card.hideBadge();
    if (row)
        showItem(*row);
    else
        card.showPicture(emptySlotPicture(_isEquip), CardFrame::plainGrade);
}

void EquipItem::showItem(const ItemCfg& row) {
    if (row.type_1 == ItemType::EQUIPMENT) {
        card.showLevel(row.level);
    } else {
        show("_N_bitmap_star");
        card.showBadge("+" + std::to_string(_vo->strong), strengtheningBadgeWidth);
    }
    card.showItem(row);
}
