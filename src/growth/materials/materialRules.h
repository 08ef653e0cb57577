// What the screens of materials and equipment, and the hero bag's last page, list.
#pragma once

#include "items/bag/ItemBase.h"
#include "items/materials/MercStuff2Vo.h"

namespace materialRules {

constexpr int ANY_SHOW_TYPE = 0;

int ownedOf(const MercStuff2Vo& row); // heroes count unless they are lent or in the line-up
std::vector<const MercStuff2Vo*> ownedMaterials(int showType);

// Items that the table lacks go last.
ItemList bestEquipmentFirst(ItemList items);
ItemList inTableOrder(ItemList items);

} // namespace materialRules
