// An offer in the mystery shop's list, 575 x 129. When it runs out, the list is asked for again.
#pragma once

#include "races/cards/OfferCard.h"
#include "ui/lists/ItemCell.h"

class ShopItem : public ItemCell<SmShopVO> {
public:
    static constexpr std::string_view LAYOUT = "smshop/item.ui";

    ShopItem() : ItemCell(LAYOUT) {}

private:
    void onInitView() override;
    void showItem(const SmShopVO& offer) override;

    std::optional<OfferCard> card;
};
