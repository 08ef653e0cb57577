/*
 * Turns an owned item into the face that its base class draws: the row is found by `cfg_id`, the
 * tick by the item's `world_id` under the page's `mode`.
 */
#include "treasures/cards/FairyItem.h"

#include "emblems/emblems/EmblemMgr.h"
#include "items/bag/ItemManager.h"
#include "items/cards/EquipItem.h"

void FairyItem::setInfo(ItemRef item) {
    _vo = std::move(item);
    draw();
}

bool FairyItem::isChosen(int worldId) const {
    return EmblemMgr::getInstance().isSelected(mode, worldId);
}

FairyCard::Face FairyItem::face() const {
    const ItemCfg* row = _vo ? ItemManager::getInstance().get_cfg(_vo->cfg_id) : nullptr;
    // An item can be present and still be an empty cell, which is never ticked.
    const bool isTicked = _vo && !_vo->isEmptyCell() && isChosen(_vo->world_id);
    if (!row)
        return {.isTicked = isTicked, .emptyPicture = EquipItem::emptySlotPicture(_isEquip)};
    // A fairy brings its own level; other items take theirs from the table row.
    return {.row = row, .level = row->type_1 == ItemType::FAIRY ? _vo->strong : row->level, .isTicked = isTicked};
}
