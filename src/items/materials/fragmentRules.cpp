/*
 * Measures how many pieces of an item the bag holds against the number that one set takes, and
 * uses that to pick and order the hero fragments. Each count comes from `FragmentStock::of`, which
 * asks the bag anew, so a stock is a snapshot. The row lists hold pointers into the table of
 * YLCailiaoMgr and own nothing.
 */
#include "items/materials/fragmentRules.h"

#include "core/color/Color.h"
#include "heroes/roster/YLStartManager.h"
#include "items/bag/ItemManager.h"
#include "items/materials/YLCailiaoMgr.h"

#include <algorithm>

std::string FragmentStock::text() const {
    return std::to_string(owned) + "/" + std::to_string(needed);
}

std::uint32_t FragmentStock::color() const {
    return isComplete() ? Color::COLOR_GREEN : Color::COLOR_RED;
}

FragmentStock FragmentStock::of(int cfgId) {
    ItemManager& bag = ItemManager::getInstance();
    const ItemCfg* item = bag.get_cfg(cfgId);
    // An unknown item gives 0 of 0, which `sets` counts as incomplete without dividing by zero.
    return item ? FragmentStock{bag.get_num_by_cfg_id(cfgId), item->is_stack} : FragmentStock{};
}

FragmentStock fragmentRules::stockOf(const MercStuff1Vo& row) {
    return FragmentStock::of(row.item_id);
}

fragmentRules::Rows fragmentRules::held() {
    Rows rows;
    for (const MercStuff1Vo& row : YLCailiaoMgr::getInstance().getStuff1())
        if (stockOf(row).owned > 0)
            rows.push_back(&row);
    return rows;
}

fragmentRules::Rows fragmentRules::sorted(Rows rows) {
    // Greater tuples come first, so a complete three-star hero precedes an incomplete five-star
    // one. The id is negated to put the lower first, and widened so that negating can't overflow.
    std::ranges::stable_sort(rows, std::greater(), [](const MercStuff1Vo* row) {
        const MercInitCfgVo* kind = YLStartManager::getInstance().getMercInitCfgVo(row->merc_id);
        return std::tuple(stockOf(*row).isComplete(), kind ? kind->star : 0, kind ? kind->cost : 0,
                          -std::int64_t{row->merc_id});
    });
    return rows;
}
