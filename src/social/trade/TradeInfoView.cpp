/*
 * Draws the listing kept as `opened` in TradeManager and sends its trade id to the server on a
 * tap. The window can come up before the item's details do: the button's label and the price come
 * from the listing, while name, extras, picture and number wait for TRADE_BUY_INFO_CHANGE. Until
 * then openedItem() is null and the button can't be used.
 */
#include "social/trade/TradeInfoView.h"

#include "core/display/PopKey.h"
#include "core/tables/LanguageConfig.h"
#include "social/trade/TradeController.h"
#include "social/trade/TradeManager.h"
#include "social/trade/tradeDetails.h"
#include "ui/widgets/usable.h"

namespace {

constexpr int takeBackText = 267, buyText = 268, countText = 269;

} // namespace

void TradeInfoView::init() {
    PopWindow::init();
    setUp({.key = PopKey::UI_TRADE_INFO,
           .layout = "trade/trade_info.ui",
           .veil = Veil::night,
           .closeButton = "_N_btn_cancel"});
}

void TradeInfoView::onInitView() {
    bindTouchEvent("_N_btn_buy", {this, &TradeInfoView::buy});
}

void TradeInfoView::listen(Listening& on) {
    on.notification(TradeEvent::TRADE_BUY_INFO_CHANGE, {this, &TradeInfoView::refresh});
}

void TradeInfoView::fill() {
    const TradeManager& trade = TradeManager::getInstance();
    // One button and one request serve both cases; just the label depends on whether the id is
    // among the own listings.
    setText("_N_btn_buy",
            LanguageConfig::Get(trade.myTradeDic.contains(trade.opened.trade_id) ? takeBackText : buyText));
    setText("_N_label_price", std::to_string(trade.opened.price));

    const ItemBase* item = trade.openedItem();
    setUsable(*b("_N_btn_buy"), item); // once the player can see what he buys
    showTradeDetails(*this, {.name = "_N_label_name", .extras = "_N_label_des", .picture = "_N_head"}, item);
    setText("_N_label_num", item ? LanguageConfig::Get(countText) + std::to_string(item->stack_num) : "");
}

void TradeInfoView::buy() {
    close();
    TradeController::getInstance().buy(TradeManager::getInstance().opened.trade_id);
}
