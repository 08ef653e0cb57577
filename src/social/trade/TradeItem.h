// One listing, on either page of the trading post. Its time is that of its drawing: it does not count down.
#pragma once

#include "social/trade/TradeManager.h"
#include "ui/lists/ItemCell.h"

class TradeItem : public ItemCell<TradeInfo> {
public:
    static constexpr std::string_view LAYOUT = "trade/trade_item.ui";

    TradeItem() : ItemCell(LAYOUT) {}

private:
    void showItem(const TradeInfo& listing) override;
};
