/*
 * Fits gear cells to the treasure pages by their name, tick and veil.
 */
#include "treasures/treasures/treasureCells.h"

#include "items/bag/ItemCfg.h"
#include "items/treasures/TreasureMgr.h"

#include <algorithm>

void TStrongItem::setInfo(ItemRef item) {
    // Read before the move below, which leaves item empty.
    name = "food" + std::to_string(item->world_id);
    EquipItem::setInfo(std::move(item));
}

bool TStrongItem::isChosen(int worldId) const {
    return std::ranges::count(TreasureMgr::getInstance().StrongItems, worldId) > 0;
}

void TreasureSlot::setInfo(ItemRef item, int chosenWorldId) {
    // Set before the base shows the item, since isChosen compares with it.
    chosen = chosenWorldId;
    EquipItem::setInfo(std::move(item));
}

bool TreasureSlot::isMasked(const ItemCfg& row) const {
    return row.type_1 != ItemType::TREASURE;
}
