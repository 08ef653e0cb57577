/*
 * Joins the trading post's two pages to their keys and has three notifications toggle its windows,
 * so that a view can call up another window without knowing its class.
 */
#include "social/trade/TradeCtrl.h"

#include "core/display/PopKey.h"
#include "core/notify/GameDispatcher.h"
#include "core/notify/notifications.h"
#include "social/trade/TradeBuyView.h"
#include "social/trade/TradeInfoView.h"
#include "social/trade/TradeSelectView.h"
#include "social/trade/TradeSellView.h"
#include "social/trade/TradeSetSellView.h"

TradeCtrl::TradeCtrl() : buyPage(PopKey::UI_TRADE_BUY), sellPage(PopKey::UI_TRADE_SELL) {
    GameDispatcher::addNotify(MGUIEvent::EVENT_ONLY_LOAD_TRADE_BUY, {this, [this] { purchaseWindow->toggle(); }});
    GameDispatcher::addNotify(MGUIEvent::EVENT_ONLY_LOAD_TRADE_SELECT, {this, [this] { itemChoice->toggle(); }});
    GameDispatcher::addNotify(MGUIEvent::EVENT_ONLY_LOAD_TRADE_SELL, {this, &TradeCtrl::togglePriceWindow});
}

void TradeCtrl::togglePriceWindow() {
    // Opening the price window closes the choice first; a toggle that closes the price window
    // leaves the choice alone.
    if (!priceWindow->isPop())
        itemChoice.close();
    priceWindow->toggle();
}
