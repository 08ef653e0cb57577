// One piece of gear in the choice of what to sell. The chosen one has a tick.
#pragma once

#include "items/bag/ItemBase.h"
#include "ui/lists/ItemCell.h"

class TradeTabItem : public ItemCell<ItemRef> {
public:
    static constexpr std::string_view LAYOUT = "trade/trade_select_item.ui";

    TradeTabItem() : ItemCell(LAYOUT) {}

private:
    void showItem(const ItemRef& item) override;
};
