/*
 * Shows one of the manager's two listing maps, picked by `kind`, as a sorted list. askServer()
 * hides the "nothing" sign; the change notification then redraws the rows and decides whether the
 * sign is due. A tap on a heading changes the sort code and redraws. A tap on a row stores the
 * listing, requests the item's details and then calls up the purchase window.
 */
#include "social/trade/TradePage.h"

#include "core/notify/GameDispatcher.h"
#include "core/notify/notifications.h"
#include "items/bag/ItemController.h"
#include "items/bag/ItemEvent.h"
#include "social/trade/tradeRules.h"

namespace {

using tradeRules::Column;

constexpr struct Heading {
    std::string_view label;
    Column column;
} headings[] = {{"_N_label_name", Column::quality},
                {"_N_label_lv", Column::level},
                {"_N_label_time", Column::time},
                {"_N_label_price", Column::price}};

void openListing(const TradeInfo& listing) {
    // Without an item id there is nothing to request, so the tap does nothing.
    if (listing.world_id == 0)
        return;
    // This must come before the window's notification, since the window draws `opened`.
    TradeManager::getInstance().open(listing);
    ItemController::getInstance().get_other_info(ItemEventType::ITEM_GET_TYPE_TRADE, listing.account_id,
                                                 listing.world_id);
    GameDispatcher::sendNotify(MGUIEvent::EVENT_ONLY_LOAD_TRADE_BUY);
}

} // namespace

void TradePage::init() {
    ContentView::init();
    setBtnStyle(ContentBtnType::BTN_RETURN);
    loadClass(TradeItem::LAYOUT, {this, [this] { setUiRPath(kind.layout); }});
}

void TradePage::onInitView() {
    list = make<QVList<TradeInfo, TradeItem>>(kind.rows);
    replaceElement(list, q("listings"));
    list->onSelect(&openListing);
    for (const Heading& heading : headings)
        bindTouchEvent(heading.label, {this, [this, heading] {
                                           sort = tradeRules::sortCodeAfterTap(sort, heading.column);
                                           list->scroller().ScrollToTop();
                                           refresh();
                                       }});
}

void TradePage::listen(Listening& on) {
    on.notification(kind.changeNotification, {this, &TradePage::onListings});
}

void TradePage::askServer() {
    hide("nothing");
}

void TradePage::onListings() {
    // The rows have to be set before they are counted.
    refresh();
    setShown("nothing", shownCount() == 0);
}

void TradePage::refresh() {
    // Code 0 matches no mark, so an unsorted page shows none of the eight.
    for (int code = 1; code <= tradeRules::lastSortCode; ++code)
        setShown("_N_sort" + std::to_string(code), code == sort);
    list->setItems(tradeRules::sorted(TradeManager::getInstance().*kind.listings, sort), &TradeInfo::trade_id);
}
