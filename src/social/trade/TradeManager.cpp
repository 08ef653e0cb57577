#include "social/trade/TradeManager.h"

#include "core/log/Log.h"
#include "core/notify/GameDispatcher.h"

namespace {

TradeInfo listingOf(const SCMD2600Info& record) {
    return {.trade_id = static_cast<int>(record.a_trade_id),
            .account_id = static_cast<int>(record.b_account_id),
            .world_id = static_cast<int>(record.c_world_id),
            .cfg_id = record.d_cfg_id.value,
            .num = record.e_num.value,
            .price = static_cast<int>(record.f_price),
            .end_time = static_cast<int>(record.g_end_time)};
}

} // namespace

void TradeManager::setListings(const SCMD2600& record) {
    Log::Add("2600交易行更新");
    const bool isMarket = record.a_type.value == SCMD2600::MARKET;
    Listings& listings = isMarket ? tradeDic : myTradeDic;
    listings.clear();
    for (const SCMD2600Info& entry : record.trade_list)
        listings[static_cast<int>(entry.a_trade_id)] = listingOf(entry);
    GameDispatcher::sendNotify(isMarket ? TradeEvent::TRADE_INFO_CHANGE : TradeEvent::TRADE_MY_INFO_CHANGE);
}

void TradeManager::setItemInfo(const ItemBase& item) {
    item_info = item;
    GameDispatcher::sendNotify(TradeEvent::TRADE_BUY_INFO_CHANGE);
}

const ItemBase* TradeManager::openedItem() const {
    return item_info && item_info->world_id == opened.world_id ? &*item_info : nullptr;
}
