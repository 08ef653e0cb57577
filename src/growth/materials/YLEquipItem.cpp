/*
 * Draws an equipment row from the item's table row and its own attributes.
 */
#include "growth/materials/YLEquipItem.h"

#include "items/bag/ItemManager.h"

void YLEquipItem::onInitView() {
    gearRow::setUp(*this);
    ItemCell::onInitView();
}

void YLEquipItem::showItem(const ItemRef& item) {
    name = "item" + std::to_string(item->world_id);
    const ItemCfg* row = ItemManager::getInstance().get_cfg(item->cfg_id);
    // Set both ways, so that a cell hidden for an unknown item reappears with a known one.
    skin()->setVisible(row != nullptr);
    if (!row)
        return;
    gearRow::show(*this, *row);
    setText("_L_des", ItemManager::get_attri_format(item->attri));
}
