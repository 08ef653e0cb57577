/*
 * Fills one row of a listing page from the item's table row and the listing's own price and end
 * time.
 */
#include "social/trade/TradeItem.h"

#include "core/color/Color.h"
#include "core/tables/LanguageConfig.h"
#include "items/bag/ItemManager.h"
#include "items/cards/CardFrame.h"
#include "social/trade/tradeRules.h"

namespace {

constexpr int endedText = 270;

} // namespace

void TradeItem::showItem(const TradeInfo& listing) {
    name = "listing" + std::to_string(listing.trade_id);
    // The pointer is followed unchecked, so the item must have a table row: TradePage takes its
    // listings from tradeRules::sorted(), which drops those without one.
    const ItemCfg& row = *ItemManager::getInstance().get_cfg(listing.cfg_id);
    CardFrame(*this, {"_L_canvas_wpk", "_L_icon_zbicon"}).showItem(row);
    t("_L_label_name")->setColor(Color::StarColor(row.quality));
    setText("_L_label_name", row.name);
    setText("_L_label_lv", std::to_string(row.level));
    setText("_L_label_price", std::to_string(listing.price));
    setText("_L_label_timer", tradeRules::hasEnded(listing.end_time) ? LanguageConfig::Get(endedText)
                                                                     : tradeRules::getTime(listing.end_time));
}
