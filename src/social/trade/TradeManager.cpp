/*
 * Turns the server's listing records into TradeInfo and keeps the details of the opened item.
 * setListings() and setItemInfo() store first and notify afterwards, so a listener that redraws
 * reads the new state. The details arrive apart from the listing, so openedItem() matches the two
 * before it gives them out.
 */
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
    if (!isMarket)
        knowsOwnListings = true;
    // A record replaces the whole map, so a listing it lacks is gone afterwards.
    listings.clear();
    for (const SCMD2600Info& entry : record.trade_list)
        listings[static_cast<int>(entry.a_trade_id)] = listingOf(entry);
    GameDispatcher::sendNotify(isMarket ? TradeEvent::TRADE_INFO_CHANGE : TradeEvent::TRADE_MY_INFO_CHANGE);
}

// Two sellers' items can have the same id, each in his own bag.
void TradeManager::open(const TradeInfo& listing) {
    // Opening the same listing again keeps its details, so they can be shown at once.
    if (listing.trade_id != opened.trade_id)
        item_info.reset();
    opened = listing;
}

void TradeManager::setItemInfo(const ItemBase& item) {
    item_info = item;
    GameDispatcher::sendNotify(TradeEvent::TRADE_BUY_INFO_CHANGE);
}

const ItemBase* TradeManager::openedItem() const {
    // Late details of a listing opened earlier fail this match and stay unseen.
    const bool isOfListing = item_info && item_info->world_id == opened.world_id && item_info->cfg_id == opened.cfg_id;
    return isOfListing ? &*item_info : nullptr;
}
