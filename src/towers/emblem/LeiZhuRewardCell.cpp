/*
 * Fills one row of the champions' list. Holder and head come from `championRules`, which knows the
 * server's slots; the opening level and the prizes come from the table row.
 */
#include "towers/emblem/LeiZhuRewardCell.h"

#include "core/tables/LanguageConfig.h"
#include "items/bag/ItemManager.h"
#include "items/cards/CardFrame.h"
#include "items/compose/EquipComposeMrg.h"
#include "towers/emblem/championRules.h"

namespace {

constexpr int opensAtText = 1872;

} // namespace

void LeiZhuRewardCell::showItem(const HZLeiZhuVo& row) {
    name = "slot" + std::to_string(row.id);
    const championRules::Holder holder = championRules::holderOf(row.id);
    bitmap("_N_bitmap_head")->loadFitted(holder.head);
    setText("_N_label_name", holder.name);
    setText("_N_label_openlv", LanguageConfig::substitute(opensAtText, row.bigLv));
    // The controls are numbered from 1, and the increment before use gives the first prize "1" and
    // the last "3".
    int number = 0;
    for (const HZLeiZhuVo::Prize prize : row.prizes())
        showPrize(std::to_string(++number), prize);
}

// A prize without a known item has its box hidden and is left at that. `setShown` runs in both
// cases, so refilling the cell brings back a box that an earlier row had hidden.
void LeiZhuRewardCell::showPrize(const std::string& number, HZLeiZhuVo::Prize prize) {
    const ItemCfg* item = ItemManager::getInstance().get_cfg(prize.itemId);
    setShown("prize" + number, item != nullptr);
    if (!item)
        return;
    const std::string icon = "_N_icon_goodsicon" + number;
    CardFrame card(*this, {"_N_canvas_kuang" + number, icon, "_N_canvas_num_bg" + number, "_N_label_num" + number});
    card.showItem(*item);
    card.showBadge(std::to_string(prize.count));
    // Captures the prize by value, because the parameter is gone by the time of the tap.
    bindTouchEvent(icon, {this, [prize] { EquipComposeMrg::getInstance().showComparison(prize.itemId); }});
}
