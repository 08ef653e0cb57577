/*
 * Runs the wishing pool page: it shows prizes, tickets and prices, starts a wish of one or ten
 * draws, and moves the light over the cells until the result is shown. `wish` hands the request to
 * `WishingPoolCtrl` and creates a `WishLight`; `onFrame` then steps that light with the
 * controller's result and reports how the show ended. The buttons are unusable while a wish runs
 * or the prices are unknown.
 */
#include "welfare/wishing/NewQFView.h"

#include "core/color/ColorTxt.h"
#include "core/config/AccountInfo.h"
#include "core/tables/EntryMgr.h"
#include "core/tables/LanguageConfig.h"
#include "items/bag/ItemEvent.h"
#include "items/bag/ItemManager.h"
#include "pages/ShowContentEvent.h"
#include "tips/warn.h"
#include "ui/widgets/usable.h"
#include "welfare/WelfareManager.h"
#include "welfare/centre/WelfareRequest.h"
#include "welfare/wishing/NewQFItem.h"
#include "welfare/wishing/WishingPoolCtrl.h"
#include "welfare/wishing/wishingRules.h"

using namespace wishingRules;

namespace {

constexpr int wishingPicture = 6;
constexpr int oneDrawText = 1571, tenDrawsText = 1572, rechargeText = 1573;
constexpr int oneTooDearText = 244, tenTooDearText = 245, aboutTicketsText = 246;

int ticketItem() {
    return EntryMgr::getInstance().getSysInt(ticketValue);
}

int ticketCount() {
    return ItemManager::getInstance().get_num_by_cfg_id(ticketItem());
}

// The new line takes over the label's name, and the label is left without one, so a search by that
// name no longer finds the label.
Ref<ColorTxt> lineInPlaceOf(TextField& label) {
    const auto line = make<ColorTxt>(&label);
    line->name = std::exchange(label.name, {});
    return line;
}

} // namespace

void NewQFView::init() {
    ContentView::init();
    setBackgroundKey(wishingPicture);
    setBtnStyle(ContentBtnType::BTN_RETURN);
    loadClass({NewQFItem::LAYOUT}, {this, [this] { setUiRPath("welfare/welfare_qf.ui"); }});
}

void NewQFView::onInitView() {
    // Cells are numbered from 1 in the layout and on the board but stored from 0, so cell 1 is
    // `cells[0]`. The other loops over `cellCount` rely on this order.
    for (int number = 1; number <= cellCount; ++number) {
        const Ref<NewQFItem>& cell = cells.emplace_back(make<NewQFItem>());
        replaceElement(cell, q("_N_item" + std::to_string(number)));
        cell->name = "cell" + std::to_string(number);
    }
    onePrice = lineInPlaceOf(*t("_N_fee1"));
    tenPrice = lineInPlaceOf(*t("_N_fee2"));
    ticket = {*this, {"_N_canvas_goodtab", "_N_bitmap_goodicon", "ticketBadge", "_N_canvas_num"}};

    setText("_N_btn", LanguageConfig::Get(oneDrawText));
    setText("_N_btn_2", LanguageConfig::Get(tenDrawsText));
    setText("_N_btn_3", LanguageConfig::Get(rechargeText));
    bindTouchEvent("_N_btn", {this, [this] { wish(oneDraw, oneTooDearText); }});
    bindTouchEvent("_N_btn_2", {this, [this] { wish(tenDraws, tenTooDearText); }});
    bindTouchEvent("_N_btn_3", {this, [] { ShowContentEvent::send(ContentType::TYPE_5, PopKey::UI_WELFARE_CZ); }});
    bindTouchEvent("_N_bitmap_goodicon", {this, [] { warn(aboutTicketsText); }});
}

void NewQFView::listen(Listening& on) {
    // Item changes belong here as well: tickets are items, and their number enters both the badge
    // and the price lines.
    for (const std::string_view change :
         {WelfareEvent::WELFARE_QF_CHANGE, WelfareEvent::WELFARE_QF_INFO_CHANGE, ItemEvent::ITEM_CHANGE})
        on.notification(change, {this, &NewQFView::setInfo});
    on.notification(WelfareEvent::WELFARE_QF_ITEMS_CHANGE, {this, &NewQFView::setItems});
    on.frame({this, &NewQFView::onFrame});
}

void NewQFView::onActive() {
    setInfo();
    setItems();
}

// Prices are asked for each time, while the prizes are requested only as long as none are stored
// for this pool.
void NewQFView::askServer() {
    WelfareManager::getInstance().wishPrices.ask();
    if (WelfareManager::getInstance().getQfItems(poolType).empty())
        WelfareRequest::getInstance().getQFItems(poolType);
}

void NewQFView::dispose() {
    // The controller has to hear that the page goes away in the middle of a wish, since no further
    // frame will report the end of the show.
    if (isWishing())
        WishingPoolCtrl::getInstance().onPageFreed();
    light.reset();
    ContentView::dispose();
}

void NewQFView::setInfo() {
    if (const ItemCfg* item = ItemManager::getInstance().get_cfg(ticketItem()))
        ticket.showItem(*item);
    ticket.showBadge(std::to_string(ticketCount()));
    showButtons();
    // Before the first answer there are no prices; the two lines then keep their text, and
    // `showButtons` keeps the draws locked.
    if (const std::optional<SCMD4015>& pool = WelfareManager::getInstance().wishPrices.last()) {
        onePrice->setTxt(priceLine(oneDraw, *pool, ticketCount()));
        tenPrice->setTxt(priceLine(tenDraws, *pool, ticketCount()));
    }
}

void NewQFView::setItems() {
    // A number without a prize gives null, which empties that cell instead of leaving an old prize
    // in it.
    for (int number = 1; number <= cellCount; ++number)
        cells[number - 1]->setInfo(WelfareManager::getInstance().getQfCell(poolType, number));
}

// Needs known prices, which `showButtons` ensures by locking both buttons until they are there.
// Tickets are counted into the price, and diamonds equal to the price are enough. Too few give the
// warning that belongs to the button, and no wish begins.
void NewQFView::wish(int times, int tooDearText) {
    if (AccountInfo::diamond < priceOf(times, *WelfareManager::getInstance().wishPrices, ticketCount()))
        return warn(tooDearText);
    WishingPoolCtrl::getInstance().beginWish(times);
    // Each wish gets a new light in place of the old one, so drawing it at once also replaces the
    // last wish's hit counts.
    light.emplace(times);
    showLight();
}

void NewQFView::onFrame() {
    if (!isWishing())
        return;
    // The result is fetched anew on every frame, so an answer that arrives during the run reaches
    // the light at its next step.
    light->step(WishingPoolCtrl::result());
    // Drawn before the phase is checked, so that the final hits are on the cells when the
    // controller is told of them. In phases other than these two nothing is reported, and the show
    // goes on with the next frame.
    showLight();
    if (light->phase() == WishLight::Phase::won)
        WishingPoolCtrl::getInstance().onHitsShown();
    else if (light->phase() == WishLight::Phase::abandoned)
        WishingPoolCtrl::getInstance().onShowAbandoned();
}

// Reads the light without a check, so one must exist: `wish` calls this after creating it, and
// `onFrame` only during a wish.
void NewQFView::showLight() {
    for (int number = 1; number <= cellCount; ++number) {
        cells[number - 1]->setIsSelect(light->isLit(number));
        cells[number - 1]->setGotNum(light->wonCount(number));
    }
    showButtons();
}

// Both conditions can change separately, which is why new information and each step of the light
// come through here.
void NewQFView::showButtons() {
    for (const char* button : {"_N_btn", "_N_btn_2"})
        setUsable(*b(button), !isWishing() && WelfareManager::getInstance().wishPrices.isKnown());
}
