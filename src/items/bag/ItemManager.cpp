/*
 * Answers questions about the bag by filtering `baseDic` against the item table. Nearly every list
 * runs through `matching`, which pairs an item with its row from `get_cfg`; `unworn` then drops
 * what heroes wear, and `filled` pads the result for a grid. The questions about one hero start
 * from `role_id` instead, and `slotsOf` lays their results out by position. Lists are built anew
 * at each call, so they are snapshots that share the item objects but don't follow later changes
 * of the bag.
 */
#include "items/bag/ItemManager.h"

#include "core/config/ConfigManager.h"
#include "core/tables/ConfigProcessor.h"
#include "core/tables/XMLParser.h"
#include "engine/base/findIn.h"
#include "items/treasures/TreasureMgr.h"

#include <algorithm>

using namespace ItemType;

namespace {

// `filled` copies from these cells by position, so there must be at least as many as the largest
// minimum passed to it, which is 12 here.
constexpr int emptyCellCount = 16;
constexpr int experienceFairy = 100;  // a `type_2`
constexpr int unlistedConsumable = 4; // a `type_2`

bool isExpCard(const ItemCfg& row) {
    return row.type_1 == TREASURE && TreasureMgr::getInstance().isExpCard(row.id);
}

bool isGear(const ItemCfg& row) {
    return row.type_1 == EQUIPMENT || row.type_1 == TREASURE;
}

// Takes the list by value, so that erasing leaves the bag itself alone.
ItemList unworn(ItemList items) {
    std::erase_if(items, [](const ItemRef& item) { return item->isWorn(); });
    return items;
}

// The lists that come here are in the order of `baseDic`, so the lowest world id wins.
ItemRef firstOf(const ItemList& items) {
    return items.empty() ? nullptr : items.front();
}

int countNew(const ItemList& items) {
    return static_cast<int>(std::ranges::count(items, ItemState::NEW, &ItemBase::state));
}

std::map<int, std::vector<ItemChangeVo>> readOffers() {
    auto offers = XMLParser::parseItem2DicArr(&ItemChangeVo::type, {"point_change.xml", "item"});
    // Stable, so that offers with the same id keep their order.
    for (auto& [kind, ofKind] : offers)
        std::ranges::stable_sort(ofKind, {}, &ItemChangeVo::id);
    return offers;
}

} // namespace

ItemManager::ItemManager()
    : storedRows([] {
          return ConfigProcessor::InitConfig<ItemOriCfg>(std::string(ConfigManager::CONFIG_BIN_PATH) + "item_main.cfg");
      }),
      attributeQualities([] { return XMLParser::parseItemToDic(&ItemAttriCfg::id, "item_attri.xml"); }),
      offers(&readOffers) {
    // The grids share these cell objects instead of making their own. The world id -1 goes with no
    // real item.
    for (int i = 0; i < emptyCellCount; ++i)
        emptyCells.push_back(std::make_shared<const ItemBase>(ItemBase{.world_id = -1}));
}

ItemRef ItemManager::get_item_by_id(int worldId) const {
    const ItemRef* item = findIn(baseDic, worldId);
    return item ? *item : nullptr;
}

// Converts a stored row at the first request and keeps the result in `rows`. A std::map doesn't
// move its elements when it grows, so pointers handed out earlier stay valid. An unknown id gives
// null and isn't remembered.
const ItemCfg* ItemManager::get_cfg(int cfgId) {
    if (const ItemCfg* converted = findIn(rows, cfgId))
        return converted;
    const ItemOriCfg* stored = storedRows->GetItem(cfgId);
    return stored ? &rows.emplace(cfgId, ItemCfg::from(*stored)).first->second : nullptr;
}

// Both bounds are inclusive. The test runs on the stored rows, so only those that pass are
// converted and kept by `get_cfg`.
std::vector<const ItemCfg*> ItemManager::get_equip_cfg(int minLv, int maxLv) {
    std::vector<const ItemCfg*> found;
    for (const int id : storedRows->ids()) {
        const ItemOriCfg* stored = storedRows->GetItem(id);
        if (stored && stored->type_1 == EQUIPMENT && stored->level >= minLv && stored->level <= maxLv)
            found.push_back(get_cfg(id));
    }
    return found;
}

int ItemManager::get_attri_quality(int type) {
    const ItemAttriCfg* row = findIn(*attributeQualities, type);
    return row ? row->quality : 0;
}

const std::vector<ItemChangeVo>& ItemManager::get_change_item(int kind) {
    // The method returns a reference, so an unknown kind needs a list that outlives the call.
    static const std::vector<ItemChangeVo> none;
    const auto* ofKind = findIn(*offers, kind);
    return ofKind ? *ofKind : none;
}

// An item without a row is skipped before `matches` is asked, so the predicates may use the row
// unchecked. So may callers who look up the row of a returned item again, as `slotsOf` does.
ItemList ItemManager::matching(const std::function<bool(const ItemBase&, const ItemCfg&)>& matches) {
    ItemList items;
    for (const auto& [worldId, item] : baseDic)
        if (const ItemCfg* row = get_cfg(item->cfg_id); row && matches(*item, *row))
            items.push_back(item);
    return items;
}

ItemList ItemManager::allOf(int category) {
    return matching([&](auto&, auto& row) { return row.type_1 == category; });
}

ItemList ItemManager::wornBy(int mercId, int category) {
    return matching([&](auto& item, auto& row) { return item.role_id == mercId && row.type_1 == category; });
}

// Below the minimum the list is filled up to it: 5 items with a minimum of 12 get the 7 cells from
// index 5 to 11. From the minimum on, only the last row is completed: 13 items at 4 a row leave 1
// over and get 3 cells. The minimum must itself be a multiple of `perRow`, or a short list would
// end in a broken row.
ItemList ItemManager::filled(ItemList items, std::size_t minimum, std::size_t perRow) const {
    const std::size_t count = items.size();
    if (count < minimum)
        items.insert(items.end(), emptyCells.begin() + count, emptyCells.begin() + minimum);
    else if (count % perRow != 0)
        items.insert(items.end(), emptyCells.begin(), emptyCells.begin() + (perRow - count % perRow));
    return items;
}

ItemList ItemManager::get_equipments() {
    return filled(getCanSellItem(), 12, 4);
}

ItemList ItemManager::get_treasure(bool hasExpCard) {
    const auto listed = [&](auto&, auto& row) { return row.type_1 == TREASURE && (hasExpCard || !isExpCard(row)); };
    return filled(unworn(matching(listed)), 12, 4);
}

ItemList ItemManager::get_treasure_and_equipments() {
    return filled(unworn(matching([](auto&, auto& row) { return isGear(row) && !isExpCard(row); })), 12, 4);
}

// Unlike `get_treasure_and_equipments`, this keeps the experience cards and leaves out locked
// items.
ItemList ItemManager::get_strongItems() {
    const auto listed = [](auto& item, auto& row) { return isGear(row) && item.state != ItemState::LOCKED; };
    return filled(unworn(matching(listed)), 9, 3);
}

ItemList ItemManager::get_runes() {
    return filled(unworn(allOf(RUNE)), 6, 2);
}

ItemList ItemManager::get_cp_runes() {
    return filled(allOf(RUNE), 10, 5);
}

ItemList ItemManager::get_jewel() {
    return filled(allOf(GEM), 10, 5);
}

ItemList ItemManager::get_jewel2() {
    return filled(allOf(GEM), 8, 2);
}

ItemList ItemManager::get_emblem() {
    return filled(unworn(allOf(EMBLEM)), 9, 3);
}

ItemList ItemManager::get_fairys() {
    return filled(unworn(allOf(FAIRY)), 8, 2);
}

ItemList ItemManager::get_fairys2() {
    return filled(unworn(allOf(FAIRY)), 6, 2);
}

ItemList ItemManager::get_fairys_no_exp() {
    const auto listed = [](auto&, auto& row) { return row.type_1 == FAIRY && row.type_2 != experienceFairy; };
    return filled(unworn(matching(listed)), 8, 2);
}

ItemList ItemManager::get_equipments_2() {
    return allOf(EQUIPMENT);
}

ItemList ItemManager::getCanSellItem() {
    return unworn(allOf(EQUIPMENT));
}

// Consumables are decided by `type_2` alone. Of the other categories, those with a list of their
// own are left out, except for runes, which appear here as well.
ItemList ItemManager::get_else_items() {
    return matching([](auto&, const ItemCfg& row) {
        if (row.type_1 == CONSUMABLE)
            return row.type_2 != unlistedConsumable;
        return !isGear(row) && row.type_1 != GEM && row.type_1 != EMBLEM && row.type_1 != FAIRY;
    });
}

ItemList ItemManager::get_jewel_under_lv(int lv) {
    return matching([&](auto&, auto& row) { return row.type_1 == GEM && row.level <= lv; });
}

ItemList ItemManager::get_rune_under_lv(int lv) {
    return matching([&](auto&, auto& row) { return row.type_1 == RUNE && row.level <= lv; });
}

// The first item of a slot takes its own number and the second the next one: two items of slot 3
// stand at 3 and 4, the lower world id first. This relies on a slot that holds two being followed
// by a number that no other slot uses.
ItemManager::Slots ItemManager::slotsOf(const ItemList& worn) {
    Slots slots;
    for (const ItemRef& item : worn) {
        // Not checked for null, because `worn` comes from `matching`. A list with empty cells
        // mustn't be passed in.
        const int slot = get_cfg(item->cfg_id)->type_2;
        slots[slots.contains(slot) ? slot + 1 : slot] = item;
    }
    return slots;
}

ItemManager::Slots ItemManager::get_role_equipments(int mercId) {
    return slotsOf(wornBy(mercId, EQUIPMENT));
}

ItemManager::Slots ItemManager::get_role_emblems(int mercId) {
    return slotsOf(wornBy(mercId, EMBLEM));
}

ItemManager::Slots ItemManager::get_role_treasure_only(int mercId) {
    return slotsOf(wornBy(mercId, TREASURE));
}

ItemList ItemManager::get_role_fairys(int mercId) {
    ItemList fairies = wornBy(mercId, FAIRY);
    // Stable, so fairies of equal rank stay in the order of their world ids.
    std::ranges::stable_sort(fairies, {}, &ItemBase::rank);
    return fairies;
}

// The career must be equal to the row's; no value stands for all careers here.
ItemRef ItemManager::get_role_equipment(int mercId, int slot, int career) {
    return firstOf(matching([&](auto& item, auto& row) {
        return item.role_id == mercId && row.type_1 == EQUIPMENT && row.type_2 == slot && row.career == career;
    }));
}

ItemRef ItemManager::get_role_fairy_by_type(int mercId, int type) {
    return firstOf(matching(
        [&](auto& item, auto& row) { return item.role_id == mercId && row.type_1 == FAIRY && row.type_2 == type; }));
}

int ItemManager::get_new_num() {
    return countNew(get_treasure_and_equipments());
}

// Experience cards aren't counted, since `get_treasure` leaves them out by default. `get_new_num`
// leaves them out too.
int ItemManager::get_t_new_num() {
    return countNew(get_treasure());
}

// Adds up stacks, not entries: stacks of 20 and 5 give 25. Worn items count as well.
int ItemManager::get_num_by_type(int type_1, int type_2) {
    int count = 0;
    for (const ItemRef& item : matching([&](auto&, auto& row) { return row.type_1 == type_1 && row.type_2 == type_2; }))
        count += item->stack_num;
    return count;
}

// Reads `baseDic` without the table, so items whose id has no row are counted here, though no list
// shows them.
int ItemManager::get_num_by_cfg_id(int cfgId) const {
    int count = 0;
    for (const auto& [worldId, item] : baseDic)
        if (item->cfg_id == cfgId)
            count += item->stack_num;
    return count;
}
