// Draws an offer of the mystery shop into the controls of the fragment "shop-offer": picture, words, both prices and
// the time left. A tap on the picture asks for the item's contents. A member of the view that has the controls.
#pragma once

#include "races/cards/PriceTag.h"
#include "races/shops/SmShopVO.h"
#include "ui/view/BaseView.h"
#include "ui/widgets/Countdown.h"

class OfferCard : public Owner {
public:
    OfferCard(BaseView& view, std::string suffix); // of the controls' names

    // `ended` runs when the offer's time is over, unless it was over already.
    void show(const SmShopVO& offer, const Handler<>& ended);

private:
    std::string named(std::string_view control) const { return std::string(control) + suffix; }
    void showItem();

    BaseView& view;
    std::string suffix;
    PriceTag prices;
    Countdown countdown;
    int itemId = 0;
};
