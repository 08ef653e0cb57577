/*
 * Lists the sellable gear in a grid and keeps the choice as a world id in TradeManager, not in the
 * window. Both a tap and an item change redraw the window, so the ticks, the details and the
 * "nothing" sign agree with the bag. The OK button sends just a notification; the price window
 * looks up the chosen item for itself.
 */
#include "social/trade/TradeSelectView.h"

#include "core/display/PopKey.h"
#include "core/notify/GameDispatcher.h"
#include "core/notify/notifications.h"
#include "items/bag/ItemCfg.h"
#include "items/bag/ItemEvent.h"
#include "social/trade/tradeDetails.h"
#include "social/trade/tradeRules.h"

namespace {

constexpr QVLayout cells{.ItemWidth = 99, .ItemHeight = 95, .PageSize = 20, .Col = 5, .RowSpace = 5, .ColSpace = 5};
constexpr std::uint32_t nameColors[] = {0xFFFFFF, 0x0E6114, 0x003DB3, 0x960281, 0xE74F00}; // by quality, from 1

void goOnToPrice() {
    // Checked at the tap: with nothing chosen, or a piece that can't be sold any longer, the
    // button does nothing.
    if (tradeRules::chosenItem())
        GameDispatcher::sendNotify(MGUIEvent::EVENT_ONLY_LOAD_TRADE_SELL);
}

} // namespace

void TradeSelectView::init() {
    PopWindow::init();
    setUp({.key = PopKey::UI_TRADE_SELECT,
           .layout = "trade/trade_select.ui",
           .classes = {std::string(TradeTabItem::LAYOUT)},
           .veil = Veil::night,
           .closeButton = "_R_btn_cancel"});
}

void TradeSelectView::onInitView() {
    grid = make<QVList<ItemRef, TradeTabItem>>(cells);
    replaceElement(grid, q("pieces"));
    grid->onSelect({this, &TradeSelectView::choose});
    bindTouchEvent("_L_btn_ok", &goOnToPrice);
}

void TradeSelectView::listen(Listening& on) {
    on.notification(ItemEvent::ITEM_CHANGE, {this, &TradeSelectView::refresh});
}

void TradeSelectView::choose(const ItemRef& item) {
    TradeManager::getInstance().select_id = item->world_id;
    refresh();
}

void TradeSelectView::fill() {
    const ItemList items = tradeRules::sellableItems();
    grid->setItems(items, [](const ItemRef& item) { return item->world_id; });
    setShown("nothing", items.empty());

    const ItemCfg* row = showTradeDetails(
        *this, {.name = "_N_label_name", .extras = "_N_label_sx", .extrasSideBySide = true}, tradeRules::chosenItem().get());
    setShown("chosen", row != nullptr);
    setShown("chooseOne", !row);
    if (!row)
        return;
    setText("_N_label_price1", std::to_string(row->silver));
    setShown("paper", row->quality > 1); // under the dark letters
    // This has to follow showTradeDetails(), which sets a colour of its own; that one stays for a
    // quality outside 1 to 5. Quality 3 takes nameColors[2].
    if (row->quality >= 1 && row->quality <= std::ssize(nameColors))
        t("_N_label_name")->setColor(nameColors[row->quality - 1]);
}
