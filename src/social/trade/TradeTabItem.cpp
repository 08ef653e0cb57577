/*
 * Draws one sellable piece with its picture and level, and ticks it if its world id is the one
 * kept in TradeManager.
 */
#include "social/trade/TradeTabItem.h"

#include "items/bag/ItemManager.h"
#include "items/cards/CardFrame.h"
#include "social/trade/TradeManager.h"

void TradeTabItem::showItem(const ItemRef& item) {
    name = "piece" + std::to_string(item->world_id);
    const ItemCfg& row = *ItemManager::getInstance().get_cfg(item->cfg_id);
    CardFrame card(*this, {"_itemTab", "_itemPic", "_lv_bg", "_lv"});
    card.showItem(row);
    card.showLevel(row.level);
    setShown("_gou", item->world_id == TradeManager::getInstance().select_id);
}
