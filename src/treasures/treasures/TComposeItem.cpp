/*
 * Fills one list row from a recipe: the treasure is drawn from a fresh item of level 1, made only
 * for display, beside the stock of fragments. onInitView has to make the card before showItem
 * runs, since showTreasure writes to it. The button reads the recipe at the moment of the touch,
 * so it asks for the one the row holds then.
 */
#include "treasures/treasures/TComposeItem.h"

#include "boot/channel/PlatformSDK.h"
#include "core/tables/LanguageConfig.h"
#include "emblems/cards/pageControls.h"
#include "growth/cards/stockControls.h"
#include "growth/materials/composing.h"
#include "items/cards/EquipItem.h"
#include "items/cards/statIcon.h"
#include "items/treasures/treasureRows.h"

#include <algorithm>

namespace {

constexpr int composeText = 633, tooFewText = 1586;
constexpr int lowRow = 110, usualRow = 122;

// Quality 2 takes the first text, 365, and quality 6 the last, 1681. Below 2 or above 6 the text
// is empty, which clears the label.
std::string rolledAttributesText(int quality) {
    constexpr int lowestQuality = 2, texts[] = {365, 366, 367, 1681, 1681};
    if (quality < lowestQuality || quality >= lowestQuality + std::ssize(texts))
        return {};
    return LanguageConfig::Get(texts[quality - lowestQuality]);
}

} // namespace

int TComposeItem::rowHeight() {
    constexpr int channelsWithLowRows[] = {17, 73, 81, 83};
    return std::ranges::count(channelsWithLowRows, PlatformSDK::PLATFORM_NAME) > 0 ? lowRow : usualRow;
}

void TComposeItem::onInitView() {
    card = make<EquipItem>();
    replaceElement(card, q("_item"));
    c("row")->setHeight(rowHeight());
    // Half of the extra height goes above the contents: (122 - 110) / 2 = 6, and 0 in a low row.
    q("contents")->setY((rowHeight() - lowRow) / 2);
    setText("_L_btn", LanguageConfig::Get(composeText));
    setText("_L_red_txt", LanguageConfig::Get(tooFewText));
    bindTouchEvent("_L_btn", {this, [this] { composing::request(data().value()->id, data().value()->cfg); }});
    ItemCell::onInitView();
}

void TComposeItem::showItem(const TreasureCpCfg* const& recipe) {
    name = "recipe" + std::to_string(recipe->id);
    showTreasure(recipe->cfg);
    setText("_L_des", recipe->des);
    showStock(*this, FragmentStock::of(recipe->id));
}

void TComposeItem::showTreasure(int cfgId) {
    // Dereferenced unchecked: TreasureMgr::getCpList leaves out recipes whose product has no row.
    const ItemCfg& row = *ItemManager::getInstance().get_cfg(cfgId);
    const auto fresh = std::make_shared<const ItemBase>(ItemBase{.cfg_id = cfgId, .strong = 1});
    card->setInfo(fresh);
    pageControls::showName(*this, "_L_name", &row);
    setText("_L_label_random", rolledAttributesText(row.quality));

    const auto value = equipRules::mainValue(*fresh, row);
    setText("_L_label_mainatt", value ? std::to_string(value->amount) : "");
    showStatIcon(*this, "_L_canvas_attname", value);
}
