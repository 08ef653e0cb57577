// The trading post's listings as the server last sent them, and what the player has opened or chosen.
#pragma once

#include "items/bag/ItemBase.h"
#include "net/records/trade.h"
#include "ui/mvc/ForRole.h"
#include "ui/mvc/MGManager.h"

#include <map>
#include <optional>

namespace TradeEvent {

constexpr std::string_view TRADE_INFO_CHANGE = "trade_info_change";
constexpr std::string_view TRADE_MY_INFO_CHANGE = "trade_my_info_change";
constexpr std::string_view TRADE_BUY_INFO_CHANGE = "trade_buy_info_change";

} // namespace TradeEvent

struct TradeInfo {
    int trade_id = 0;
    int account_id = 0; // the seller's
    int world_id = 0;   // the item's, in his bag
    int cfg_id = 0, num = 0, price = 0;
    int end_time = 0; // in seconds of the device's clock
};

class TradeManager : public Model<TradeManager> {
public:
    using Listings = std::map<int, TradeInfo>; // by trade id

    void setListings(const SCMD2600& record); // replaces the market's or the own
    void open(const TradeInfo& listing);
    void setItemInfo(const ItemBase& item);
    const ItemBase* openedItem() const; // null until the details of the opened listing have come

    ForRole<Listings> tradeDic, myTradeDic;
    ForRole<bool> knowsOwnListings; // or else `myTradeDic` is still empty
    ForRole<TradeInfo> opened;      // the listing in the purchase window
    ForRole<int> select_id;         // the world id of the item chosen for sale, or 0

private:
    ForRole<std::optional<ItemBase>> item_info;
};
