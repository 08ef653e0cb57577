/*
 * Answers questions about treasures from their XML tables and keeps the attribute locks that the
 * player sets for a wash. The locks are held for the role by world id and attribute type, and are
 * compared with the item's present attributes when the cost is worked out. Composing joins the
 * recipe table with the bag: `getCpList` picks the recipes whose items are known, and `isEnough`
 * grades each by its fragments. Pointers and references handed out lead into the tables, so
 * callers must not keep them beyond those.
 */
#include "items/treasures/TreasureMgr.h"

#include "core/tables/EntryMgr.h"
#include "core/tables/XMLParser.h"
#include "core/tables/idList.h"
#include "engine/base/findIn.h"
#include "items/bag/ItemManager.h"
#include "items/materials/fragmentRules.h"

#include <algorithm>

namespace {

constexpr int expCardsValue = 147;

} // namespace

TreasureMgr::TreasureMgr()
    : expCards(idList(EntryMgr::getInstance().getSysValue(expCardsValue).value_or(""))),
      levels([] { return XMLParser::parseItemToDic(&TreasureExpCfg::id, "treasure_exp.xml"); }),
      gains([] { return XMLParser::parseItemToArray<TreasureAttriCfg>("treasure_attri.xml"); }),
      unlocks([] { return XMLParser::parseItem2DicArr(&TreasureLockCfg::id, "treasure_lock_attri.xml"); }),
      lockCosts([] { return XMLParser::parseItemToDic(&TreasureLockCostCfg::id, "treasure_lock_cost.xml"); }),
      recipes([] { return XMLParser::parseItemToDic(&TreasureCpCfg::id, "treasure_compose.xml"); }) {}

bool TreasureMgr::isExpCard(int cfgId) const {
    return std::ranges::count(expCards, cfgId) > 0;
}

int TreasureMgr::getExpNeed(int kind, int quality, int level) const {
    const TreasureExpCfg* row = findIn(*levels, level);
    return row ? row->need(kind, quality) : 0;
}

std::int64_t TreasureMgr::calTExp(int kind, int quality, int strong) const {
    std::int64_t sum = 0;
    // A row holds the cost of leaving its level, so the row of `strong` itself is left out: strong
    // 4 adds the rows 1, 2 and 3, and strong 1 gives 0. The sum is 64 bits wide because many int
    // costs may exceed an int.
    for (const auto& [level, row] : *levels)
        if (level >= 1 && level < strong)
            sum += row.need(kind, quality);
    return sum;
}

const TreasureAttriCfg* TreasureMgr::getLvAttriCfg(int kind, int quality) const {
    for (const TreasureAttriCfg& row : *gains)
        if (row.id == kind && row.quality == quality)
            return &row;
    return nullptr;
}

const std::vector<TreasureLockCfg>& TreasureMgr::getLockCfgArr(int cfgId) const {
    // The result is a reference, so the empty answer has to outlive the call.
    static const std::vector<TreasureLockCfg> none;
    const auto* rows = findIn(*unlocks, cfgId);
    return rows ? *rows : none;
}

void TreasureMgr::setWashLock(int worldId, int type, int value) {
    // Zero leaves an earlier lock as it is; only `dsetWashLock` takes one away.
    if (value != 0)
        washLocks[worldId][type] = value;
}

void TreasureMgr::dsetWashLock(int worldId, int type) {
    washLocks[worldId].erase(type);
}

bool TreasureMgr::checkIsLock(int worldId, int type, int value) const {
    // Looking up with `findIn` adds no entry for a treasure without locks, as the subscript would.
    const auto* locks = findIn(washLocks, worldId);
    const int* locked = locks ? findIn(*locks, type) : nullptr;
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
    // The count is the key of the cost row: with three locks of which two still match the item,
    // row 2 is charged. An item that has left the bag matches none, so row 0 is sought, and a
    // missing row costs nothing.
    const int count = static_cast<int>(std::ranges::count_if(washLocks[worldId], isOnItem));
    const TreasureLockCostCfg* row = findIn(*lockCosts, count);
    return row ? row->cost : 0;
}

std::vector<const TreasureCpCfg*> TreasureMgr::getCpList() const {
    ItemManager& bag = ItemManager::getInstance();
    std::vector<const TreasureCpCfg*> known;
    for (const auto& [fragment, recipe] : *recipes)
        if (bag.get_cfg(fragment) && bag.get_cfg(recipe.cfg))
            known.push_back(&recipe);
    return known;
}

TreasureMgr::Sufficiency TreasureMgr::isEnough(const TreasureCpCfg& recipe) {
    const FragmentStock stock = FragmentStock::of(recipe.id);
    // With 10 needed, 25 owned are enough, 4 are some and 0 are none.
    return stock.isComplete() ? enoughFragments : stock.owned > 0 ? someFragments : noFragments;
}

int TreasureMgr::countComposable() const {
    const auto isComplete = [](const TreasureCpCfg* recipe) { return isEnough(*recipe) == enoughFragments; };
    // Counts recipes, not treasures: 25 fragments of 10 would make two, yet add one here.
    return static_cast<int>(std::ranges::count_if(getCpList(), isComplete));
}
