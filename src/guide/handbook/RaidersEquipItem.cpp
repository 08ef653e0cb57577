/*
 * Fills a row of the equipment advice: the shared gear row draws the piece, and the quality, the
 * description and the activity mark are added here.
 */
#include "guide/handbook/RaidersEquipItem.h"

#include "core/tables/LanguageConfig.h"
#include "guide/handbook/adviceRules.h"
#include "items/bag/ItemCfg.h"

namespace {

std::string qualityText(int quality) {
    constexpr int lowest = 2, highest = 5, textOfLowest = 365;
    // The texts follow one another by quality, so 2 gives text 365 and 5 gives 368.
    return quality < lowest || quality > highest ? "" : LanguageConfig::Get(textOfLowest + quality - lowest);
}

} // namespace

void RaidersEquipItem::onInitView() {
    gearRow::setUp(*this);
    ItemCell::onInitView();
}

void RaidersEquipItem::showItem(const ItemCfg* const& piece) {
    name = "piece" + std::to_string(piece->id);
    gearRow::show(*this, *piece);
    setText("_L_des", qualityText(piece->quality));
    setText("_L_from", piece->describe);
    setShown("_L_tips", adviceRules::isOfAShownActivity(*piece));
}
