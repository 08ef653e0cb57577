// The market's page: the packs on sale under the line about the discount. `MarketCtrl` holds it.
#pragma once

#include "pages/ContentView.h"
#include "races/shops/MarketItem.h"
#include "races/shops/marketRules.h"
#include "ui/virtual/QVList.h"

class ColorTxt;

class MarketView : public ContentView {
public:
    void onActive() override;

protected:
    void init() override;
    void onInitView() override;
    void listen(Listening& on) override;

private:
    using MarketList = QVList<SCMD1243Info, MarketItem>;

    void showPacks();
    void updateSaleLine();

    Ref<MarketList> list;
    Ref<ColorTxt> saleLine;
    std::optional<std::pair<marketRules::Sale, double>> saleShown; // with the seconds that were left of it
};
