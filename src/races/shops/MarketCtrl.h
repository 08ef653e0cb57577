// The market's link to the server, and its page. The counts of its packs come through the bag's controller.
// The start-up makes it; it lasts for the run.
#pragma once

#include "pages/PageSlot.h"
#include "ui/mvc/MGController.h"

class MarketView;

class MarketCtrl : public Controller<MarketCtrl> {
public:
    MarketCtrl();

    void toGetMarketCfgList();

    void disposeViewResource() override { page.dispose(); }

private:
    void openPage();
    void buyForFriend();

    PageSlot<MarketView> page;
};
