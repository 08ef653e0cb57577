/*
 * Answers questions about levels, gains, unlocks, locks and recipes from tables that it keeps once
 * parsed, and holds the player's picks and wash locks. Pages write the picks directly, while locks
 * go through the methods here, by world id and then by attribute type. A lock also stores the
 * value it was set for, so it stops counting when that attribute gets another value.
 */
#include "treasures/treasures/TreasureMgr.h"

#include "core/notify/GameDispatcher.h"
#include "core/notify/notifications.h"
#include "core/tables/EntryMgr.h"
#include "core/tables/XMLParser.h"
#include "core/tables/idList.h"
#include "engine/base/findIn.h"
#include "growth/materials/fragmentRules.h"
#include "items/bag/ItemManager.h"

#include <algorithm>

namespace {

constexpr int expCardsValue = 147;

// Callers hold references and pointers into the table, such as the recipes of getCpList, so a
// table must stay in place once it is filled.
template <class Row>
const std::map<int, Row>& byId(std::optional<std::map<int, Row>>& table, std::string_view fileName) {
    if (!table)
        table = XMLParser::parseItemToDic(&Row::id, fileName);
    return *table;
}

} // namespace

// The list of cards is read here once, so EntryMgr needs its values before this model is first
// used.
TreasureMgr::TreasureMgr() : expCards(idList(EntryMgr::getInstance().getSysValue(expCardsValue).value_or(""))) {
    GameDispatcher::addNotify(MGEvents::EVENT_ROLE_CHANGED, {this, &TreasureMgr::forgetRole});
}

// Another role's items may have the same world ids.
void TreasureMgr::forgetRole() {
    // Only the player's choices go; the tables are the same for each role.
    StrongItem = 0;
    StrongItems.clear();
    washLocks.clear();
}

bool TreasureMgr::isExpCard(int cfgId) const {
    return std::ranges::count(expCards, cfgId) > 0;
}

int TreasureMgr::getExpNeed(int kind, int quality, int level) {
    const TreasureExpCfg* row = findIn(byId(levels, "treasure_exp.xml"), level);
    // A level without a row needs 0, which treasureRules::meal reads as the top level.
    return row ? row->need(kind, quality) : 0;
}

// Adds the needs of the levels already passed: at strong 4 those of levels 1, 2 and 3, at strong 1
// nothing. The current level is left out, because progress in it is in the item's own exp.
std::int64_t TreasureMgr::calTExp(int kind, int quality, int strong) {
    std::int64_t sum = 0;
    for (const auto& [level, row] : byId(levels, "treasure_exp.xml"))
        if (level >= 1 && level < strong)
            sum += row.need(kind, quality);
    return sum;
}

feedRules::Steps TreasureMgr::stepsOf(const ItemBase& item) {
    const ItemCfg* row = ItemManager::getInstance().get_cfg(item.cfg_id);
    // Captures the table row and not the item, so the function stays usable after the item has
    // gone.
    return [this, row](int level) { return row ? getExpNeed(row->type_2, row->quality, level) : 0; };
}

const TreasureAttriCfg* TreasureMgr::getLvAttriCfg(int kind, int quality) {
    if (!gains)
        gains = XMLParser::parseItemToArray<TreasureAttriCfg>("treasure_attri.xml");
    // The first row that fits both kind and quality wins. The pointer leads into the kept table.
    for (const TreasureAttriCfg& row : *gains)
        if (row.id == kind && row.quality == quality)
            return &row;
    return nullptr;
}

const std::vector<TreasureLockCfg>& TreasureMgr::getLockCfgArr(int cfgId) {
    if (!unlocks)
        unlocks = XMLParser::parseItem2DicArr(&TreasureLockCfg::id, "treasure_lock_attri.xml");
    // For an id without rows the map adds an empty list, so callers can loop over the result
    // unchecked. Later additions do not move the lists, and earlier references stay valid.
    return (*unlocks)[cfgId];
}

void TreasureMgr::setWashLock(int worldId, int type, int value) {
    // A value of 0 sets no lock and leaves an earlier one for this type alone. Any other value
    // replaces it.
    if (value != 0)
        washLocks[worldId][type] = value;
}

void TreasureMgr::dsetWashLock(int worldId, int type) {
    washLocks[worldId].erase(type);
}

bool TreasureMgr::checkIsLock(int worldId, int type, int value) const {
    const auto* locks = findIn(washLocks, worldId);
    const int* locked = locks ? findIn(*locks, type) : nullptr;
    // Type and value must both match: a lock on type 3 at 50 does not hold for a line of type 3 at
    // 60.
    return locked && *locked == value;
}

// A lock whose attribute is gone is neither shown nor sent, so it costs nothing.
int TreasureMgr::getLockCost(int worldId) {
    const ItemRef item = ItemManager::getInstance().get_item_by_id(worldId);
    const auto isOnItem = [&](const auto& lock) {
        return item && std::ranges::any_of(item->attri, [&](const SCMDItemAttri& line) {
                   return line.type.value == lock.first && line.value.value == lock.second;
               });
    };
    const int count = static_cast<int>(std::ranges::count_if(washLocks[worldId], isOnItem));
    // The number of locks is the key of the cost table: two that still fit read row 2. A number
    // without a row costs 0.
    const TreasureLockCostCfg* row = findIn(byId(lockCosts, "treasure_lock_cost.xml"), count);
    return row ? row->cost : 0;
}

std::vector<const TreasureCpCfg*> TreasureMgr::getCpList() {
    ItemManager& bag = ItemManager::getInstance();
    std::vector<const TreasureCpCfg*> known;
    // Both the fragment and the product need a row, since TComposeItem and listedRecipes
    // dereference the product's without asking.
    for (const auto& [fragment, recipe] : byId(recipes, "treasure_compose.xml"))
        if (bag.get_cfg(fragment) && bag.get_cfg(recipe.cfg))
            known.push_back(&recipe);
    return known;
}

TreasureMgr::Sufficiency TreasureMgr::isEnough(const TreasureCpCfg& recipe) {
    const FragmentStock stock = FragmentStock::of(recipe.id);
    // The order of the enum matters, because listedRecipes sorts by it: complete stock ranks above
    // some, and some above none.
    return stock.isComplete() ? enoughFragments : stock.owned > 0 ? someFragments : noFragments;
}

int TreasureMgr::countComposable() {
    const auto isComplete = [](const TreasureCpCfg* recipe) { return isEnough(*recipe) == enoughFragments; };
    return static_cast<int>(std::ranges::count_if(getCpList(), isComplete));
}
