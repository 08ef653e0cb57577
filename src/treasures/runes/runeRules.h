// What sits in a rune slot, and the order of runes in a grid. Plain functions over the item table.
#pragma once

#include "items/bag/ItemManager.h"

namespace runeRules {

constexpr int mostSlots = 6;

const ItemCfg* runeIn(const SCMDItemRune& slot); // null for an empty slot, and for a rune that the table lacks
bool slotHolds(const ItemBase& gear, int slotNumber, int runeCfgId);

ItemList sorted(ItemList runes); // the highest level first; empty cells last

} // namespace runeRules
