/*
 * Draws the chosen item on opening and remembers its id and minimum price for offer(). There the
 * choice, the price and the number of own listings are checked in turn before the sale is sent and
 * the window closes. A bad price or a full list just warns, so the window stays open for another
 * try.
 */
#include "social/trade/TradeSetSellView.h"

#include "core/display/PopKey.h"
#include "core/notify/GameDispatcher.h"
#include "core/notify/notifications.h"
#include "core/tables/LanguageConfig.h"
#include "items/bag/ItemCfg.h"
#include "social/trade/TradeController.h"
#include "social/trade/tradeDetails.h"
#include "social/trade/tradeRules.h"
#include "tips/warn.h"
#include "ui/widgets/HintedInput.h"

#include <cmath>

namespace {

constexpr int fullText = 274, badPriceText = 275, priceHint = 276;
// Ten characters hold the largest int, 2147483647; priceOf() refuses the ten-digit numbers above
// it.
constexpr int longestPrice = 10;
constexpr double worthPerFee = 10;

} // namespace

void TradeSetSellView::init() {
    PopWindow::init();
    setUp({.key = PopKey::UI_TRADE_SET_SELL, .layout = "trade/trade_set_sell.ui", .veil = Veil::night});
}

void TradeSetSellView::onInitView() {
    input = HintedInput::over(*t("_N_input"), {});
    input->name = "priceInput";
    input->maxChars = longestPrice;
    input->hintReturns = true;
    bindTouchEvent("_L_btn_ok", {this, &TradeSetSellView::offer});
    bindTouchEvent("_R_btn_cancel", {this, &TradeSetSellView::backToChoice});
}

void TradeSetSellView::onOpen() {
    const ItemRef item = tradeRules::chosenItem();
    const ItemCfg* row =
        showTradeDetails(*this, {.name = "_N_name", .extras = "_N_des", .picture = "_N_head"}, item.get());
    worldId = row ? item->world_id : 0;
    minPrice = row ? row->min_price : 0;
    setText("_N_num", row ? std::to_string(item->stack_num) : "");
    // The fee is rounded up: a silver value of 1234 gives 124.
    setText("_N_label_gold", numberText(row ? std::ceil(row->silver / worthPerFee) : 0));
    input->showHint(row ? std::to_string(minPrice) : LanguageConfig::Get(priceHint));
}

void TradeSetSellView::offer() {
    // The item may have stopped being sellable since the window opened.
    if (!tradeRules::chosenItem())
        return backToChoice();
    const std::optional<int> price = tradeRules::priceOf(input->text(), minPrice);
    // worldId is 0 if no item with a table row could be shown at the opening.
    if (worldId == 0 || !price)
        return warn(badPriceText);
    if (TradeManager::getInstance().myTradeDic.size() >= tradeRules::mostOwnListings)
        return warn(fullText);
    TradeController::getInstance().sell(worldId, *price);
    close();
}

void TradeSetSellView::backToChoice() {
    close();
    GameDispatcher::sendNotify(MGUIEvent::EVENT_ONLY_LOAD_TRADE_SELECT);
}
