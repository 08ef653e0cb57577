/*
 * Turns a wish to sell into a question where one is due, and then into a sale. Ids and not items
 * pass through the question, and both ways of selling end in `sell`, which checks each id again at
 * that moment. Texts and candidates come from `Wares`, so the same steps serve different goods.
 */
#include "items/equip/equipSales.h"

#include "core/tables/LanguageConfig.h"
#include "items/bag/ItemController.h"
#include "tips/question.h"
#include "tips/warn.h"

namespace {

constexpr int preciousQuality = 4;

void sell(std::vector<int> worldIds) {
    std::erase_if(worldIds, [](int worldId) { return !equipSales::canSell(worldId); });
    if (!worldIds.empty())
        ItemController::getInstance().sell_item(std::move(worldIds));
}

void askAndSell(std::string_view question, const equipSales::Wares::Question& labels,
                const std::vector<int>& worldIds) {
    // The ids are captured by copy, since the answer may come after this call has returned.
    askWide(question, labels.ok, labels.cancel, {nullptr, [worldIds] { sell(worldIds); }});
}

} // namespace

bool equipSales::canSell(int worldId) {
    const ItemRef item = ItemManager::getInstance().get_item_by_id(worldId);
    return item && !item->isWorn() && ItemManager::getInstance().get_cfg(item->cfg_id);
}

void equipSales::sellOne(int worldId, const Wares& wares) {
    if (!canSell(worldId))
        return;
    // `canSell` has just found both the item and its row, so the lookups below need no null
    // checks.
    ItemManager& bag = ItemManager::getInstance();
    if (bag.get_cfg(bag.get_item_by_id(worldId)->cfg_id)->quality >= preciousQuality)
        askAndSell(LanguageConfig::Get(wares.precious.text), wares.precious, {worldId});
    else
        sell({worldId});
}

void equipSales::sellAllOfQuality(int quality, const Wares& wares) {
    ItemManager& bag = ItemManager::getInstance();
    std::vector<int> worldIds;
    std::int64_t gold = 0;
    for (const ItemRef& item : (bag.*wares.unworn)()) {
        if (const ItemCfg* row = bag.get_cfg(item->cfg_id); row && row->quality == quality) {
            worldIds.push_back(item->world_id);
            gold += row->silver;
        }
    }
    if (gold <= 0 && wares.nothingToSell != 0)
        return warn(wares.nothingToSell);
    const int text = wares.sellAll.text;
    // For quality 2 of `gear` this joins text 728, the quality's word 726 (725 + 2 - 1), text 729,
    // the gold and text 730.
    askAndSell(LanguageConfig::Get(text) + LanguageConfig::Get(wares.commonQuality + quality - 1) +
                   LanguageConfig::Get(text + 1) + std::to_string(gold) + LanguageConfig::Get(text + 2),
               wares.sellAll, worldIds);
}
