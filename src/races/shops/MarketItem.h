// A pack of the market, 575 x 129. A tap on its picture asks the server what is inside.
#pragma once

#include "items/cards/CardFrame.h"
#include "net/records/market.h"
#include "races/cards/PriceTag.h"
#include "ui/lists/ItemCell.h"

class MarketItem : public ItemCell<SCMD1243Info> {
public:
    static constexpr std::string_view LAYOUT = "welfare/welfare_market_item.ui";

    MarketItem() : ItemCell(LAYOUT) {}

private:
    void onInitView() override;
    void showItem(const SCMD1243Info& pack) override;

    CardFrame card;
    std::optional<PriceTag> prices;
};
