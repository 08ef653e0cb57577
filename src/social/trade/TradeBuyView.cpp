/*
 * Lets the player narrow the market by two menus or by a typed name. Both ways end in narrow,
 * which replaces the query, scrolls to the top and asks the server. The query stays in the page,
 * so a later askServer repeats the same one. The buttons' labels hold the chosen category and
 * quality, and select_type reads them back from there.
 */
#include "social/trade/TradeBuyView.h"

#include "core/tables/LanguageConfig.h"
#include "social/trade/TradeController.h"
#include "social/trade/tradeRules.h"
#include "ui/widgets/HintedInput.h"

namespace {

constexpr int itemNameHint = 277, categoryText = 291, qualityText = 292;
constexpr int longestItemName = 10;
constexpr std::string_view categoryButton = "_N_btn1", qualityButton = "_N_btn2";
constexpr std::string_view categoryMenu = "_N_select1", qualityMenu = "_N_select2";

} // namespace

TradeBuyView::TradeBuyView()
    : TradePage({.layout = "trade/trade_buy.ui",
                 .rows = {.ItemWidth = 595, .ItemHeight = 112, .PageSize = 4, .RowSpace = 0},
                 .listings = &TradeManager::tradeDic,
                 .changeNotification = TradeEvent::TRADE_INFO_CHANGE,
                 .firstSortCode = tradeRules::latestEndFirst}) {}

void TradeBuyView::onInitView() {
    TradePage::onInitView();
    bindFilter(categories, categoryMenu, categoryButton);
    bindFilter(qualities, qualityMenu, qualityButton);
    input = HintedInput::over(*t("_N_input"), LanguageConfig::Get(itemNameHint));
    input->name = "searchInput";
    input->maxChars = longestItemName;
    input->hintReturns = true;
    input->entered.add({this, &TradeBuyView::search});
    bindTouchEvent("_N_btn_lookup", {this, &TradeBuyView::search});
}

// While a menu is open, a tap on either button only closes it.
void TradeBuyView::bindFilter(FloatingMenu& menu, std::string_view menuName, std::string_view button) {
    menu.attach(q(menuName));
    // The handler keeps a reference to the menu, so it must be a member of the page and not a
    // local. Both menus are tested, so the two are never opened over each other.
    bindTouchEvent(button, {this, [this, &menu] {
                                if (!q(categoryMenu)->visible() && !q(qualityMenu)->visible())
                                    menu.open();
                            }});
    for (const Ref<Scale9Button>& option : getClassChildren<Scale9Button>(q(menuName)))
        option->addEventListener(PushButton::TRIGGERED, {this, [this, button, label = option->text()] {
                                                             // The label must change first, because select_type
                                                             // takes its codes from the buttons' texts; the other
                                                             // way round it would ask for the choice before.
                                                             setText(button, label);
                                                             select_type();
                                                         }});
}

void TradeBuyView::onActive() {
    setText(categoryButton, LanguageConfig::Get(categoryText));
    setText(qualityButton, LanguageConfig::Get(qualityText));
    input->showHint();
    // The query is reset together with the labels and the input, so that what the page shows and
    // what it asks for agree.
    query = {.sort = sort};
    refresh();
}

void TradeBuyView::askServer() {
    TradePage::askServer();
    TradeController::getInstance().askMarket(query);
    // askServer runs again at each narrowing, while the own listings don't depend on the query.
    // Once they are known they aren't asked for again.
    if (!TradeManager::getInstance().knowsOwnListings)
        TradeController::getInstance().askOwnListings();
}

// Both codes go out at each choice, so picking a quality keeps the category picked before. The
// name is left empty, so a choice in a menu ends a search by name.
void TradeBuyView::select_type() {
    narrow({.category = tradeRules::categoryCode(b(categoryButton)->text()),
            .quality = tradeRules::qualityCode(b(qualityButton)->text())});
}

void TradeBuyView::search() {
    // A search in turn leaves out the category and the quality, though the buttons keep their
    // labels.
    narrow({.name = input->typed()});
}

void TradeBuyView::narrow(const MarketQuery& wanted) {
    query = wanted;
    // The place in the old results means nothing in the new ones.
    list->scroller().ScrollToTop();
    askServer();
}
