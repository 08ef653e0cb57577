/*
 * Draws the exchange page: three slots for the heroes to give, the hero on offer, and the price of
 * a new offer. Plain news redraws everything at once, whereas a trade runs in steps: the given
 * heroes leave, the arrival effect starts after a delay, and the picture changes when arrivalEnds
 * fires. The slots come from the picker's choice by way of exchangeRules, and the offer from
 * YLExchangeConroller. Both timers act on the page, so they must not outlive its visit.
 */
#include "summon/exchange/YLExchangeView.h"

#include "core/assets/heroPictures.h"
#include "core/color/Color.h"
#include "core/tables/LanguageConfig.h"
#include "heroes/cards/heroMarks.h"
#include "heroes/detail/YLZiLiaoManager.h"
#include "heroes/picker/YLSelectCtrl.h"
#include "heroes/picker/YLSelectInstance.h"
#include "heroes/roster/YLCommonEvent.h"
#include "heroes/roster/YLStartManager.h"
#include "items/cards/CardFrame.h"
#include "summon/exchange/YLExchangeConroller.h"
#include "ui/widgets/usable.h"

namespace {

constexpr int background = 17, freeRefreshesText = 1837;
// The position in this array also picks the hero from the sorted choice and the effect in
// departures, so it has to match heroesPerTrade.
constexpr std::array offerSlots{"_mer1", "_mer2", "_mer3"};

constexpr std::string_view departureClip = "Assets/Ui/yingling/effect/hc3.atf",
                           arrivalClip = "Assets/Ui/yingling/effect/hc1.atf",
                           renewalClip = "Assets/Ui/emblem/effect/cg.atf";
constexpr EffectSlot::Play departurePlay{.place = {52, 58}, .centred = true, .seconds = 0.4},
    arrivalPlay{.place = {98, 196}, .centred = true, .seconds = 0.5, .frameRate = 21, .scale = {1.5, 2}},
    renewalPlay{.place = {98, 136}, .centred = true, .seconds = 0.5, .frameRate = 21, .scale = {3, 3.8}};
// The arrival starts 500 ms after the trade, when the departures of 0.4 seconds are over, and the
// new picture appears another 500 ms later.
constexpr Millis arrivalDelay = 500, arrivalTime = 500;

const YLExchangeConroller& exchange() {
    return YLExchangeConroller::getInstance();
}

// The one received last gives way to the next offer, which the next trade would bring.
int shownHero() {
    return exchange()._currentFreshId != 0 ? exchange()._currentFreshId : exchange()._getMerId;
}

} // namespace

void YLExchangeView::init() {
    ContentView::init();
    setBtnStyle(ContentBtnType::BTN_RETURN);
    setBackgroundKey(background);
    setUiRPath("yinglingexchange/yinglingchange_main.ui");
}

void YLExchangeView::onInitView() {
    for (const char* slot : offerSlots)
        bindTouchEvent(slot, {this, [] { YLSelectCtrl::openPicker(YLSelectInstance::MERC_SELECT_YL_EXCHANGE); }});
    bindTouchEvent("_offer", {this, &YLExchangeView::openDetails});
    bindTouchEvent("_N_btn_shuaxin", {this, [] { exchangeRules::askAndRefresh(); }});
    bindTouchEvent("_N_btn_zhihuan", {this, [] { exchangeRules::askAndTrade(); }});
    updateViewInfo(News::none);
}

void YLExchangeView::listen(Listening& on) {
    on.notification(YLExchangeConroller::REFRESHES_CHANGE, {this, &YLExchangeView::showRefreshPrice});
    // After the link has resumed, the answer to a trade may never come, so roster changes then
    // redraw the slots directly. At other times they leave the slots alone, because the given
    // heroes would vanish before playTrade could show them leaving.
    on.resumption({this, [this] { tradeMayBeLost = true; }});
    on.notification(YLCommonEvent::MERC_INFO_CHANGE, {this, [this] {
                                                          if (tradeMayBeLost)
                                                              updateInfo();
                                                      }});
}

void YLExchangeView::askServer() {
    // Only an unknown count is asked for; a known one is kept up to date by onOffer.
    if (!exchange().leftFreeTime.isKnown())
        exchange().leftFreeTime.ask();
}

void YLExchangeView::OnPutIntoPool() {
    // A timer still running would change the picture of a page that has been put away. The next
    // visit redraws from the current offer, so nothing is lost by stopping.
    arrivalBegins.stop();
    arrivalEnds.stop();
}

void YLExchangeView::updateViewInfo(News news) {
    // News may come before the layout is loaded. It can be dropped, since onInitView draws the
    // current state itself.
    if (!skin())
        return;
    // A trade must not reach the redraw below: the offer's id is already 0 by then, and the old
    // picture would disappear before the effects have played.
    if (news == News::received)
        return playTrade();
    updateInfo();
    updateBigHeadInfo(exchange()._currentFreshId);
    if (news == News::refreshed)
        renewal.play(*container("_offer"), renewalClip, renewalPlay);
}

void YLExchangeView::updateInfo() {
    // This also removes heroes that no longer fit from the picker's choice, so a redraw can change
    // what will be traded.
    const std::vector<MercBaseInfo> heroes = exchangeRules::keepFittingHeroes();
    // With two heroes chosen, the third slot gets a null pointer and is drawn empty.
    for (std::size_t slot = 0; slot < offerSlots.size(); ++slot)
        showSlot(offerSlots[slot], slot < heroes.size() ? &heroes[slot] : nullptr);
}

void YLExchangeView::showSlot(std::string_view slotName, const MercBaseInfo* hero) {
    const Control<DisplayObject> slot = q(slotName);
    // A hero whose template is not found is treated like no hero: the slot shows its add sign and
    // no level.
    const MercInitCfgVo* kind = hero ? templateOf(*hero) : nullptr;
    CardFrame card(*this, {"_tab", "_head", "_lv_bg", "_N_label_lv"}, slot);
    card.showPicture(kind ? heroPictures::head(kind->resId) : "", kind ? kind->star : CardFrame::plainGrade);
    if (kind)
        card.showBadge(LanguageConfig::phrase("LV.{0}", hero->mercLv));
    else
        card.hideBadge();
    heroMarks::showElite(*c("_jy", slot), kind ? kind->rank : 0);
    heroMarks::showClass(*c("_N_canvas_car", slot), kind ? kind->zhuanzhi : 0);
    setShown(q("_N_canvas_carbg", slot), kind != nullptr);
    setShown(q("_add", slot), kind == nullptr);
}

void YLExchangeView::updateBigHeadInfo(int cfgId) {
    // The price comes before the early return, so that it is also updated when there is no hero to
    // show.
    showRefreshPrice();
    const MercInitCfgVo* kind = YLStartManager::getInstance().getMercInitCfgVo(cfgId);
    const Control<DisplayObject> picture = q("_hero");
    picture->setVisible(kind != nullptr);
    if (!kind)
        return;
    CardFrame(*this, {"_N_canvas_monstab", "_N_ylhead"}).showPicture(heroPictures::whole(kind->resId), kind->star);
    setText("_N_label_name", kind->name);
    t("_N_label_name")->setColor(Color::StarColor(kind->star));
    heroMarks::showElite(*c("_N_canvas_jy"), kind->rank);
    heroMarks::showClass(*c("_N_canvas_car", picture), kind->zhuanzhi);
    heroMarks::showStars(*this, kind->star, heroMarks::Unlit::dark, {}, "_N_canvas_star_");
}

void YLExchangeView::showRefreshPrice() {
    // There are three cases. An unknown count shows neither the count nor the price, and the
    // button cannot be used; 2 left shows only the count; 0 or less shows only the diamond and the
    // price.
    const std::optional<int> free = exchangeRules::freeRefreshes();
    const int left = free.value_or(0);
    setText("_N_label_shengyu", LanguageConfig::Get(freeRefreshesText) + std::to_string(left));
    setText("_N_label_value", std::to_string(exchangeRules::refreshPrice()));
    setShown("_N_label_shengyu", left > 0);
    setShown("_N_canvas_diamond", free && left <= 0);
    setShown("_N_label_value", free && left <= 0);
    setUsable(*b("_N_btn_shuaxin"), exchange().leftFreeTime.isKnown());
}

// The old offer stays until the new hero has arrived.
void YLExchangeView::playTrade() {
    tradeMayBeLost = false;
    // A visible head marks an occupied slot. The departures have to start before updateInfo,
    // because the choice is already empty and the redraw clears the heads.
    for (std::size_t slot = 0; slot < offerSlots.size(); ++slot)
        if (q("_head", q(offerSlots[slot]))->visible())
            departures[slot].play(*container(offerSlots[slot]), departureClip, departurePlay);
    updateInfo();
    arrivalBegins.start(arrivalDelay, {this, &YLExchangeView::playArrival});
}

void YLExchangeView::playArrival() {
    // If another trade arrives while the last effect is still playing, the picture is brought up
    // to date at once, before the effect and its timer start over.
    if (arrivalEnds.running())
        showReceived();
    arrival.play(*container("_offer"), arrivalClip, arrivalPlay);
    arrivalEnds.start(arrivalTime, {this, &YLExchangeView::showReceived});
}

void YLExchangeView::showReceived() {
    // The hero is chosen when the timer fires, so an offer that came in the meantime is shown in
    // place of the one received.
    updateBigHeadInfo(shownHero());
}

void YLExchangeView::openDetails() {
    if (const int cfgId = shownHero())
        YLZiLiaoManager::getInstance().show_cfg(cfgId);
}
