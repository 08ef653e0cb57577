/*
 * Lists the bag's remaining items with their stack sizes and describes the chosen one, without any
 * buttons of its own. The choice is a `world_id` kept in YLCailiaoMgr, which listEntries()
 * corrects before describe() reads it.
 */
#include "growth/bag/YLBagElseView.h"

#include "growth/materials/materialRules.h"
#include "items/bag/ItemManager.h"
#include "items/materials/YLCailiaoMgr.h"

#include <algorithm>

namespace {

int& shownItemId() {
    return YLCailiaoMgr::getInstance()._curElseItem;
}

BagEntry entryOf(const ItemBase& item, const ItemCfg& row) {
    return {
        .id = item.world_id, .picture = row.IconPath(), .grade = row.quality, .badge = std::to_string(item.stack_num)};
}

} // namespace

std::vector<BagEntry> YLBagElseView::listEntries() {
    ItemManager& bag = ItemManager::getInstance();
    const ItemList items = bag.get_else_items();
    // An id that is not among the items gives way to the first one, taken before the sorting, or
    // to 0 when there are none.
    if (std::ranges::count(items, shownItemId(), &ItemBase::world_id) == 0)
        shownItemId() = items.empty() ? 0 : items.front()->world_id;
    std::vector<BagEntry> entries;
    for (const ItemRef& item : materialRules::inTableOrder(items))
        entries.emplace_back(entryOf(*item, *bag.get_cfg(item->cfg_id))).isTicked = item->world_id == shownItemId();
    return entries;
}

std::optional<BagPage::Description> YLBagElseView::describe() const {
    ItemManager& bag = ItemManager::getInstance();
    const ItemRef item = bag.get_item_by_id(shownItemId());
    // Either lookup may fail, and then nothing is described. The name keeps the default white, as
    // no colour is given below.
    const ItemCfg* row = item ? bag.get_cfg(item->cfg_id) : nullptr;
    if (!row)
        return std::nullopt;
    return Description{.entry = entryOf(*item, *row), .name = row->name, .first = row->desc()};
}

void YLBagElseView::choose(int worldId) {
    shownItemId() = worldId;
}
