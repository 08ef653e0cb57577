/*
 * Counts and orders what the material lists show. Counting asks the bag or the hero roster,
 * depending on the row's type. Both orderings go through one stable sort and differ only in the
 * tuple of keys they build.
 */
#include "growth/materials/materialRules.h"

#include "heroes/roster/YLStartManager.h"
#include "items/bag/ItemManager.h"
#include "items/materials/YLCailiaoMgr.h"

#include <algorithm>

namespace {

// By the keys that `keysOf(item, row)` gives, the lowest first.
ItemList sortedBy(ItemList items, auto keysOf) {
    // The first half of the pair is false for an item with a table row and true for one without.
    // False sorts first, so the unknown items come last whatever their keys; the blank row only
    // spares the key function a null.
    std::ranges::stable_sort(items, {}, [&](const ItemRef& item) {
        const ItemCfg* row = ItemManager::getInstance().get_cfg(item->cfg_id);
        return std::pair(row == nullptr, row ? keysOf(*item, *row) : keysOf(*item, ItemCfg()));
    });
    return items;
}

// Widened before the sign changes, since the lowest int has no positive counterpart. 5 and 3
// become -5 and -3, so 5 comes first.
std::int64_t highFirst(int value) {
    return -std::int64_t{value};
}

} // namespace

int materialRules::ownedOf(const MercStuff2Vo& row) {
    return row.type == MercStuff2Vo::ITEM ? ItemManager::getInstance().get_num_by_cfg_id(row.id)
                                          : YLStartManager::getInstance().get_stuff_num_by_cfg(row.id);
}

std::vector<const MercStuff2Vo*> materialRules::ownedMaterials(int showType) {
    std::vector<const MercStuff2Vo*> rows;
    // Rows of type 0 or less are passed over even when any show type will do.
    for (const MercStuff2Vo& row : YLCailiaoMgr::getInstance().getStuff2())
        if (row.type > 0 && (showType == ANY_SHOW_TYPE || row.show_type == showType) && ownedOf(row) > 0)
            rows.push_back(&row);
    return rows;
}

ItemList materialRules::bestEquipmentFirst(ItemList items) {
    return sortedBy(std::move(items), [](const ItemBase& item, const ItemCfg& row) {
        return std::tuple(highFirst(row.quality), highFirst(row.level), row.type_2, row.career, highFirst(row.id),
                          highFirst(item.world_id));
    });
}

ItemList materialRules::inTableOrder(ItemList items) {
    return sortedBy(std::move(items), [](const ItemBase& item, const ItemCfg& row) {
        return std::tuple(row.sort, row.id, item.world_id);
    });
}
