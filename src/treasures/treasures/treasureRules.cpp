/*
 * Decides what can be fed, what it is worth, and which washes and recipes call for notice. The
 * functions keep no state: the items come from ItemManager, the tables and locks from TreasureMgr.
 * For a feeding, meal joins the parts: feedable filters the picks, forecast sums their feedValue,
 * and the result sets the flags of the plan.
 */
#include "treasures/treasures/treasureRules.h"

#include "items/treasures/TreasureMgr.h"

#include <algorithm>
#include <set>

namespace {

constexpr int preciousQuality = 4;
constexpr std::size_t mostPickedAtOnce = 200;

const ItemCfg* rowOf(int cfgId) {
    return ItemManager::getInstance().get_cfg(cfgId);
}

bool isPrecious(const ItemCfg& row) {
    // An experience card is not precious whatever its quality, so the automatic pick may take it.
    return row.quality >= preciousQuality && !TreasureMgr::getInstance().isExpCard(row.id);
}

// Orders the grid from what is cheapest to give away: experience cards first, then lower quality
// and lower level. Among equals the higher type_2 and career go first, then the lower table id,
// and at last the lower world id, which settles ties between copies of one item.
bool goesFirstInGrid(const ItemRef& first, const ItemRef& second) {
    const ItemCfg *a = rowOf(first->cfg_id), *b = rowOf(second->cfg_id);
    if (!a || !b)
        return a != nullptr;
    const TreasureMgr& model = TreasureMgr::getInstance();
    // Where the greater goes first, the two change sides.
    return std::tuple(model.isExpCard(b->id), a->quality, a->level, b->type_2, b->career, a->id, first->world_id) <
           std::tuple(model.isExpCard(a->id), b->quality, b->level, a->type_2, a->career, b->id, second->world_id);
}

} // namespace

ItemList treasureRules::feedGrid() {
    ItemList items = ItemManager::getInstance().get_strongItems();
    std::ranges::stable_sort(items, goesFirstInGrid);
    return items;
}

std::vector<int> treasureRules::automaticPick() {
    std::vector<int> picked;
    // Goes through the items as ItemManager gives them, not in the order of the grid, and stops
    // adding at 200.
    for (const ItemRef& item : ItemManager::getInstance().get_strongItems())
        if (const ItemCfg* row = rowOf(item->cfg_id); row && !isPrecious(*row) && picked.size() < mostPickedAtOnce)
            picked.push_back(item->world_id);
    return picked;
}

std::vector<int> treasureRules::feedable(std::vector<int> worldIds) {
    std::set<int> inGrid;
    for (const ItemRef& item : ItemManager::getInstance().get_strongItems())
        if (!item->isEmptyCell())
            inGrid.insert(item->world_id);
    // The picks that remain keep their order. Empty cells were left out above, so their id cannot
    // let a pick through.
    std::erase_if(worldIds, [&](int worldId) { return !inGrid.contains(worldId); });
    return worldIds;
}

std::int64_t treasureRules::feedValue(const ItemBase& item) {
    const ItemCfg* row = rowOf(item.cfg_id);
    if (!row)
        return 0;
    const bool isTreasure = row->type_1 == ItemType::TREASURE;
    const std::int64_t spent =
        isTreasure ? TreasureMgr::getInstance().calTExp(row->type_2, row->quality, item.strong) : 0;
    // A fed treasure also gives back what its levels took. If levels 1 and 2 need 100 and 200, one
    // at strong 3 with eat_exp 50 and exp 20 is worth 300 + 50 + 20 = 370; other gear counts
    // without the first part.
    return spent + row->eat_exp + item.exp;
}

feedRules::Steps treasureRules::stepsOf(const ItemBase& treasure) {
    const ItemCfg* row = rowOf(treasure.cfg_id);
    return
        [row](int level) { return row ? TreasureMgr::getInstance().getExpNeed(row->type_2, row->quality, level) : 0; };
}

feedRules::Forecast treasureRules::forecast(const ItemBase& treasure, const std::vector<int>& food) {
    std::int64_t fed = 0;
    for (const int worldId : food)
        if (const ItemRef item = ItemManager::getInstance().get_item_by_id(worldId))
            fed += feedValue(*item);
    return feedRules::forecast(stepsOf(treasure), {treasure.strong, treasure.exp}, fed);
}

Meal treasureRules::meal(int target, const std::vector<int>& food) {
    const ItemManager& bag = ItemManager::getInstance();
    const ItemRef treasure = bag.get_item_by_id(target);
    if (!treasure)
        return {};
    Meal planned{.target = target, .food = feedable(food)};
    std::erase(planned.food, target); // it may have been taken off since
    // Made after the target is taken out of the food, or the treasure would count towards its own
    // level.
    const feedRules::Forecast outcome = forecast(*treasure, planned.food);
    planned.isAtTop = outcome.need <= 0;
    planned.isWasteful = outcome.isWasteful();
    planned.isPrecious = std::ranges::any_of(
        planned.food, [&](int worldId) { return isPrecious(*rowOf(bag.get_item_by_id(worldId)->cfg_id)); });
    return planned;
}

bool treasureRules::isLocked(const ItemBase& treasure, const SCMDItemAttri& line) {
    return TreasureMgr::getInstance().checkIsLock(treasure.world_id, line.type.value, line.value.value);
}

ItemManager::Lines treasureRules::lockedLines(const ItemBase& treasure) {
    ItemManager::Lines lines = treasure.attri;
    // Works on a copy, so the treasure itself keeps all its lines.
    std::erase_if(lines, [&](const SCMDItemAttri& line) { return !isLocked(treasure, line); });
    return lines;
}

bool treasureRules::washRisksPreciousLine(const ItemBase& treasure) {
    return std::ranges::any_of(treasure.attri, [&](const SCMDItemAttri& line) {
        // A locked line is not rolled anew, so only unlocked ones of quality 4 or more call for
        // the question.
        return line.w_quality.value >= preciousQuality && !isLocked(treasure, line);
    });
}

std::vector<const TreasureCpCfg*> treasureRules::listedRecipes() {
    std::vector<const TreasureCpCfg*> recipes = TreasureMgr::getInstance().getCpList();
    std::erase_if(recipes,
                  [](const auto* recipe) { return TreasureMgr::isEnough(*recipe) == TreasureMgr::noFragments; });
    // With std::greater the greatest tuple comes first: complete recipes, then higher quality,
    // then higher level. The id is negated so that the lower one wins a tie: of 10 and 12, -10 is
    // the greater. It is widened first, so the negation cannot overflow.
    std::ranges::stable_sort(recipes, std::greater(), [](const TreasureCpCfg* recipe) {
        // The row is there, because getCpList has dropped recipes whose product the table lacks.
        const ItemCfg& treasure = *rowOf(recipe->cfg);
        return std::tuple(TreasureMgr::isEnough(*recipe), treasure.quality, treasure.level, -std::int64_t{treasure.id});
    });
    return recipes;
}
