// The player's own listings, and the button that adds one.
#pragma once

#include "social/trade/TradePage.h"

class TradeSellView : public TradePage {
public:
    TradeSellView();

    void onActive() override;

private:
    void onInitView() override;
    void askServer() override;
    void refresh() override;
    void addListing();
};
