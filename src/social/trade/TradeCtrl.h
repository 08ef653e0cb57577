// Shows the trading post's two pages and three windows. The start-up makes it; it lasts for the run.
#pragma once

#include "pages/PageSlot.h"
#include "ui/mvc/MGController.h"
#include "ui/windows/WindowSlot.h"

class TradeBuyView;
class TradeInfoView;
class TradeSelectView;
class TradeSellView;
class TradeSetSellView;

class TradeCtrl : public Controller<TradeCtrl> {
public:
    TradeCtrl();

private:
    void togglePriceWindow();

    PageSlot<TradeBuyView> buyPage;
    PageSlot<TradeSellView> sellPage;
    WindowSlot<TradeInfoView> purchaseWindow;
    WindowSlot<TradeSelectView> itemChoice;
    WindowSlot<TradeSetSellView> priceWindow;
};
