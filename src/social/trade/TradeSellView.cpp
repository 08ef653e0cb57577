/*
 * Adds to the shared page a count of the player's listings against the limit, and a button that
 * leads to the choice of an item. The count is redrawn along with the rows, and again when the
 * page becomes active. The button only sends a notification; the sale is made in the price window.
 */
#include "social/trade/TradeSellView.h"

#include "core/notify/GameDispatcher.h"
#include "core/notify/notifications.h"
#include "core/tables/LanguageConfig.h"
#include "social/trade/TradeController.h"
#include "social/trade/tradeRules.h"
#include "tips/warn.h"

namespace {

constexpr int ownOffersText = 271, noMoreOffersText = 272;

} // namespace

TradeSellView::TradeSellView()
    : TradePage({.layout = "trade/trade_sell.ui",
                 .rows = {.ItemWidth = 595, .ItemHeight = 116, .PageSize = 4, .RowSpace = 5},
                 .listings = &TradeManager::myTradeDic,
                 .changeNotification = TradeEvent::TRADE_MY_INFO_CHANGE,
                 .firstSortCode = tradeRules::unsorted}) {}

void TradeSellView::onInitView() {
    TradePage::onInitView();
    bindTouchEvent("_N_btn", {this, &TradeSellView::addListing});
}

void TradeSellView::onActive() {
    refresh();
}

void TradeSellView::askServer() {
    TradePage::askServer();
    TradeController::getInstance().askOwnListings();
}

void TradeSellView::refresh() {
    TradePage::refresh();
    // Before the first answer the map is empty and "0/5" would be a guess, so the text stays
    // blank.
    setText("_N_label_info", TradeManager::getInstance().knowsOwnListings
                                 ? LanguageConfig::Get(ownOffersText) + std::to_string(shownCount()) + "/" +
                                       std::to_string(tradeRules::mostOwnListings)
                                 : "");
}

void TradeSellView::addListing() {
    // This counts the rows drawn, without items that lack a table row; TradeSetSellView counts the
    // whole map before it sells.
    if (shownCount() >= tradeRules::mostOwnListings)
        warn(noMoreOffersText);
    else
        GameDispatcher::sendNotify(MGUIEvent::EVENT_ONLY_LOAD_TRADE_SELECT);
}
