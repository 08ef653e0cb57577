#include "items/equip/equipSales.h"

#include "core/tables/LanguageConfig.h"
#include "items/bag/ItemController.h"
#include "items/bag/ItemManager.h"
#include "ui/modal/Alert.h"
#include "ui/modal/TipsManager.h"

namespace {

constexpr int preciousQuality = 4;
constexpr int questionWidth = 400, questionHeight = 250;
constexpr int preciousText = 722, commonQualityText = 725, nothingToSellText = 1600;
constexpr int sellAllText = 728, forText = 729, goldText = 730;

struct Labels {
    int ok, cancel;
};
constexpr Labels preciousLabels{723, 724}, sellAllLabels{731, 732};

void sell(std::vector<int> worldIds) {
    std::erase_if(worldIds, [](int worldId) { return !equipSales::canSell(worldId); });
    if (!worldIds.empty())
        ItemController::getInstance().sell_item(std::move(worldIds));
}

void askAndSell(std::string_view question, Labels labels, const std::vector<int>& worldIds) {
    Alert::show(question,
                {.flags = Alert::OK | Alert::CANCEL,
                 .modal = true,
                 .width = questionWidth,
                 .height = questionHeight,
                 .para = {.OKLabel = LanguageConfig::Get(labels.ok), .CancelLabel = LanguageConfig::Get(labels.cancel)},
                 .agreed = {nullptr, [worldIds] { sell(worldIds); }}});
}

} // namespace

bool equipSales::canSell(int worldId) {
    const ItemRef item = ItemManager::getInstance().get_item_by_id(worldId);
    return item && !item->isWorn() && ItemManager::getInstance().get_cfg(item->cfg_id);
}

void equipSales::sellOne(int worldId) {
    if (!canSell(worldId))
        return;
    ItemManager& bag = ItemManager::getInstance();
    if (bag.get_cfg(bag.get_item_by_id(worldId)->cfg_id)->quality >= preciousQuality)
        askAndSell(LanguageConfig::Get(preciousText), preciousLabels, {worldId});
    else
        sell({worldId});
}

void equipSales::sellAllOfQuality(int quality) {
    ItemManager& bag = ItemManager::getInstance();
    std::vector<int> worldIds;
    std::int64_t gold = 0;
    for (const ItemRef& item : bag.getCanSellItem()) {
        if (const ItemCfg* row = bag.get_cfg(item->cfg_id); row && row->quality == quality) {
            worldIds.push_back(item->world_id);
            gold += row->silver;
        }
    }
    if (gold <= 0)
        return TipsManager::show("WarnTip", LanguageConfig::Get(nothingToSellText));
    askAndSell(LanguageConfig::Get(sellAllText) + LanguageConfig::Get(commonQualityText + quality - 1) +
                   LanguageConfig::Get(forText) + std::to_string(gold) + LanguageConfig::Get(goldText),
               sellAllLabels, worldIds);
}
