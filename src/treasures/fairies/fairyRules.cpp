#include "treasures/fairies/fairyRules.h"

#include "core/tables/EntryMgr.h"
#include "items/bag/ItemManager.h"
#include "treasures/fairies/FairyMgr.h"

#include <algorithm>

namespace {

constexpr int fairyLimitValue = 117;
constexpr int experienceFairy = 100; // a `type_2`
constexpr int lowestPreciousQuality = 4;

ItemList unwornFairies() {
    ItemList fairies = ItemManager::getInstance().get_fairys();
    std::erase_if(fairies, [](const ItemRef& item) { return item->isEmptyCell(); });
    return fairies;
}

// The bag's lists hold only items that have a row.
const ItemCfg& rowOf(const ItemBase& listed) {
    return *ItemManager::getInstance().get_cfg(listed.cfg_id);
}

} // namespace

bool fairyRules::isBagFull() {
    return std::ssize(unwornFairies()) >= EntryMgr::getInstance().getSysInt(fairyLimitValue);
}

ItemList fairyRules::wornBy(int mercId) {
    if (mercId == 0)
        return {};
    ItemList worn = ItemManager::getInstance().get_role_fairys(mercId);
    worn.resize(std::min(worn.size(), slotCount));
    return worn;
}

fairyRules::Food fairyRules::foodAmong(const std::vector<int>& worldIds) {
    const ItemList unworn = unwornFairies();
    Food food;
    for (const int worldId : worldIds) {
        const auto found = std::ranges::find(unworn, worldId, &ItemBase::world_id);
        if (found == unworn.end())
            continue;
        const ItemBase& fairy = **found;
        food.worldIds.push_back(worldId);
        if (const FairyAttriVo* level = FairyMgr::getInstance().getAttriVo(fairy.cfg_id, fairy.strong))
            food.exp += std::int64_t{level->eat_exp} + fairy.exp;
        if (const ItemCfg& row = rowOf(fairy); row.quality >= lowestPreciousQuality && row.type_2 != experienceFairy)
            food.isPrecious = true;
    }
    return food;
}

std::vector<int> fairyRules::commonFood() {
    std::vector<int> worldIds;
    for (const ItemRef& fairy : unwornFairies())
        if (rowOf(*fairy).quality < lowestPreciousQuality)
            worldIds.push_back(fairy->world_id);
    return worldIds;
}

feedRules::Forecast fairyRules::forecast(const ItemBase& fairy, std::int64_t fedExp) {
    const auto steps = [&](int level) {
        const FairyAttriVo* row = FairyMgr::getInstance().getAttriVo(fairy.cfg_id, level);
        return row ? row->exp : 0;
    };
    return feedRules::forecast(steps, {fairy.strong, fairy.exp}, fedExp);
}

std::string fairyRules::effectAt(const ItemBase& fairy, int level) {
    const FairyAttriVo* row = FairyMgr::getInstance().getAttriVo(fairy.cfg_id, level);
    return row ? row->des : "";
}

Meal fairyRules::prepareMeal(int target, const std::vector<int>& chosen) {
    const ItemRef eater = ItemManager::getInstance().get_item_by_id(target);
    if (!eater)
        return {};
    const Food food = foodAmong(chosen);
    const feedRules::Forecast outcome = forecast(*eater, food.exp);
    return {.target = target,
            .food = food.worldIds,
            .isAtTop = outcome.need <= 0,
            .isWasteful = outcome.isWasteful(),
            .isPrecious = food.isPrecious};
}
