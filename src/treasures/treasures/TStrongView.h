// The page on which gear and treasures from the bag are fed to a worn treasure. It foretells the level that they give.
// `TreasureCtrl` holds it.
#pragma once

#include "treasures/feeding/FeedBlink.h"
#include "treasures/treasures/TreasurePage.h"
#include "ui/virtual/QVList.h"

class ColorTxt2;

using TStrongList = QVList<ItemRef, TStrongItem>;

class TStrongView : public TreasurePage {
public:
    TStrongView();

private:
    void onInitView() override;
    void listen(Listening& on) override;

    int& chosenId() override;
    void showWork(const ItemRef& treasure) override;
    void showItemInfo(const ItemBase& treasure, const ItemCfg& row);
    void showForecast(const ItemBase& treasure, const ItemCfg& row);

    void toggleFood(const ItemRef& item);
    void pickAutomatically();

    Ref<TStrongList> grid;
    Ref<ColorTxt2> unlocks;
    FeedBlink blink;
};
