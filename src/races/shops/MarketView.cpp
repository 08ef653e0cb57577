/*
 * Lists the packs on sale and keeps the discount line above them up to date. The packs are
 * refilled on activation and on two notifications, the line on activation and by a timer.
 * `saleShown` remembers the state last handled, so that most of the work is skipped when a tick
 * brings nothing new.
 */
#include "races/shops/MarketView.h"

#include "core/color/ColorTxt.h"
#include "core/time/TimeMgr.h"
#include "items/bag/ItemEvent.h"
#include "items/market/MarketMgr.h"
#include "welfare/WelfareEvent.h"

#include <cmath>

namespace {

constexpr Millis saleLineInterval = 500;
constexpr double stageWidth = 640;

} // namespace

void MarketView::init() {
    ContentView::init();
    setBtnStyle(ContentBtnType::BTN_RETURN);
    loadClass({MarketItem::LAYOUT}, {this, [this] { setUiRPath("welfare/welfare_market_main.ui"); }});
}

void MarketView::onInitView() {
    list = make<MarketList>(QVLayout{.ItemWidth = 575, .ItemHeight = 129, .PageSize = 4, .RowSpace = 0});
    replaceElement(list, q("_list"));
    saleLine = make<ColorTxt>(t("_N_label_time").get());
    saleLine->name = "saleLine";
}

void MarketView::listen(Listening& on) {
    // The prices follow the discount as well as the list, so either change refills the rows.
    for (const std::string_view change : {ItemEvent::MARKET_CHANGE, WelfareEvent::WELFARE_GG_CHANGE})
        on.notification(change, {this, &MarketView::showPacks});
    on.every(saleLineInterval, {this, &MarketView::updateSaleLine});
}

void MarketView::onActive() {
    ContentView::onActive();
    showPacks();
    updateSaleLine();
}

void MarketView::showPacks() {
    std::vector<SCMD1243Info> packs = MarketMgr::getInstance().getSeverMarketCfgArr();
    // An empty result counts only once a list has arrived. The test comes before `packs` is moved
    // away.
    setShown("nothing", packs.empty() && MarketMgr::getInstance().markrtCfgs);
    list->setItems(std::move(packs), [](const SCMD1243Info& pack) { return pack.a_id.value; });
}

void MarketView::updateSaleLine() {
    const marketRules::Sale sale = marketRules::presentSale();
    // Server time is in milliseconds and the end in seconds: an end of 1000 at time 940000 leaves
    // 60. Without an end the value stays 0 and does not change from tick to tick.
    const double secondsLeft = sale.end == 0 ? 0 : std::floor(sale.end - TimeMgr::getInstance().serverTime() / 1000);
    // `std::exchange` stores the new state and hands back the former one for the comparison. At
    // the first call there is none, so the line is always built then.
    if (const std::pair now(sale, secondsLeft); std::exchange(saleShown, now) == now)
        return;

    const std::vector<TextSegment> pieces = marketRules::saleLine(sale);
    std::string text;
    for (const TextSegment& piece : pieces)
        text += piece.text;
    setShown("_N_bitmap_bg", !pieces.empty());
    if (text == saleLine->text()) // for days on end
        return;
    saleLine->setTxtArr(pieces);
    saleLine->setX(std::round((stageWidth - saleLine->_width) / 2));
}
