/*
 * Lets the player choose a worn fairy as the eater and unworn ones as its food, and forecasts what
 * the meal would do. The choices live outside the page, in EmblemMgr::UPLV_ITEM and
 * FairyMgr::_eatItems. A touch changes one of them and then calls showFairies, which first drops
 * choices that no longer hold and then redraws slots, grid and forecast from what is left. Feeding
 * hands the same two choices to serveMeal, and the request leaves through FairyCtrl::eat; the page
 * redraws when the items change.
 */
#include "treasures/fairies/FairyUpView.h"

#include "core/color/Color.h"
#include "core/color/ColorTxt.h"
#include "core/tables/LanguageConfig.h"
#include "emblems/cards/pageControls.h"
#include "emblems/emblems/EmblemMgr.h"
#include "heroes/cards/EmblemMer.h"
#include "heroes/roster/YLCommonEvent.h"
#include "items/bag/ItemEvent.h"
#include "treasures/fairies/FairyCtrl.h"
#include "treasures/fairies/FairyMgr.h"
#include "treasures/fairies/fairyRules.h"
#include "treasures/sharedTexts.h"
#include "ui/widgets/usable.h"

// Ticked while it is among the food.
class FairyUpItem : public FairyItem {
public:
    using FairyItem::FairyItem;

private:
    // Reads the shared list whenever it is asked, so a change to the food needs no word to the
    // cells, only the redraw in showFairies.
    bool isChosen(int worldId) const override {
        return std::ranges::count(FairyMgr::getInstance()._eatItems, worldId) > 0;
    }
};

namespace {

using EmblemInstance::EMBLEM_ITEM_FAIRY_UPLV;

constexpr int foodText = 1532, feedText = 1533, commonFoodText = 1534, lookAheadText = 1525;
constexpr int experienceText = 1214;
constexpr int foodRows = 3;

// The fairies' part in the feeding that serveMeal carries out: the texts for its objections, the
// rule that prepares the meal, and the call that sends it.
constexpr Diet fairyDiet{
    .texts = {.noTarget = 1211, .noFood = 1212, .atTop = 1213, .wasteful = 1209, .precious = 1616},
    .prepare = &fairyRules::prepareMeal,
    .send = [](const Meal& meal) { FairyCtrl::getInstance().eat(meal.target, meal.food); },
};

// Looked up by id at each call, because the item may be gone since it was chosen; callers have to
// expect null.
ItemRef eater() {
    return ItemManager::getInstance().get_item_by_id(EmblemMgr::getInstance().UPLV_ITEM);
}

void feed() {
    serveMeal(fairyDiet, EmblemMgr::getInstance().UPLV_ITEM, FairyMgr::getInstance()._eatItems);
}

const ItemCfg* kindOf(const ItemBase& fairy) {
    return ItemManager::getInstance().get_cfg(fairy.cfg_id);
}

} // namespace

void FairyUpView::init() {
    ContentView::init();
    setBtnStyle(ContentBtnType::BTN_RETURN);
    loadClass({EmblemMer::LAYOUT, FairyCard::LAYOUT}, {this, [this] { setUiRPath("fairy/fairy_lvup.ui"); }});
}

void FairyUpView::onInitView() {
    setText("_N_label_infoname", LanguageConfig::Get(foodText));
    setText("_N_btn_lvup", LanguageConfig::Get(feedText));
    setText("_N_btn_select", LanguageConfig::Get(commonFoodText));
    setText("_N_btn_view", LanguageConfig::Get(lookAheadText));
    // Has to come before the first showAll, which uses the hero list that attach makes.
    worn.attach(*this, {.pickerMode = YLSelectInstance::MERC_SELECT_FAIRY_UPLV,
                        .slotMode = EMBLEM_ITEM_FAIRY_UPLV,
                        .heroChosen = {this, &FairyUpView::showAll},
                        .slotTapped = {this, &FairyUpView::chooseEater}});
    grid = make<FairyUpList>(q("_N_list"), foodRows, 0);
    grid->onSelect({this, &FairyUpView::toggleFood});
    experienceLine = make<ColorTxt>(t("_N_label_exp_2").get());
    experienceLine->name = "experience";
    blink.attach(t("_N_label_lv"), t("_N_label_skill"), c("_N_lv_bar"));
    bindTouchEvent("_N_btn_lvup", {this, [] { feed(); }});
    bindTouchEvent("_N_btn_select", {this, &FairyUpView::chooseCommonFood});
    bindTouchEvent("_N_btn_view", {this, [] { FairyCtrl::getInstance().showPreview(eater()); }});
}

void FairyUpView::listen(Listening& on) {
    on.notification(ItemEvent::ITEM_CHANGE, {this, &FairyUpView::showFairies});
    on.notification(YLCommonEvent::MERC_INFO_CHANGE, {this, &FairyUpView::showAll});
    // The blinking is driven frame by frame, apart from the redraws that notifications cause.
    on.frame({&blink, &FeedBlink::nextFrame});
}

void FairyUpView::onActive() {
    ContentView::onActive();
    showAll();
}

void FairyUpView::showAll() {
    worn.showHeroes();
    showFairies();
}

// Eater and food may have left the bag since they were chosen.
void FairyUpView::showFairies() {
    // The choices are put right before anything is drawn, because the cards read them: the slots
    // go by select_dic under their own mode, and the grid's cells look into _eatItems. Drawing
    // first would show ticks for fairies that are no longer chosen.
    EmblemMgr& work = EmblemMgr::getInstance();
    EmblemMgr::keepAmong(work.UPLV_ITEM, fairyRules::wornBy(worn.heroId()));
    work.select_dic[EMBLEM_ITEM_FAIRY_UPLV] = work.UPLV_ITEM;
    // Yields both the ids that still count as food and their total experience, which the forecast
    // below needs; the two thus rest on the same fairies.
    const fairyRules::Food food = fairyRules::foodAmong(FairyMgr::getInstance()._eatItems);
    FairyMgr::getInstance()._eatItems = food.worldIds;

    worn.showSlots();
    grid->setFairies(ItemManager::getInstance().get_fairys2());
    showTouchedFood();
    const ItemRef fairy = eater();
    setShown("eater", fairy != nullptr);
    setShown("noEater", !fairy);
    setUsable(*b("_N_btn_view"), fairy != nullptr);
    if (fairy)
        showEater(*fairy, food.exp);
    else
        blink.show({}, {}, {}, {});
}

void FairyUpView::showEater(const ItemBase& fairy, std::int64_t fedExp) {
    const int topLevel = FairyMgr::getInstance().getMaxLv(fairy.cfg_id);
    const auto textsAt = [&](int level) {
        return FeedBlink::Texts{FeedBlink::levelText(level, topLevel), fairyRules::effectAt(fairy, level)};
    };
    const feedRules::Forecast forecast = fairyRules::forecast(fairy, fedExp);
    pageControls::showName(*this, "_N_label_name", kindOf(fairy));
    // The present level's texts go in twice, then those of the level the meal would lead to: a
    // fairy of level 3 whose food lifts it to 5 gives the texts of 3, 3 and 5.
    blink.show(forecast, textsAt(fairy.strong), textsAt(fairy.strong), textsAt(forecast.after.lv));
    showExperience(forecast);
}

void FairyUpView::showExperience(const feedRules::Forecast& forecast) {
    // Nothing left to take means the top level, so the label says that instead of a fraction.
    // Otherwise 120 fed with room for 100 reads "120/100", in red if the forecast finds it
    // wasteful and in green if not.
    if (forecast.canTake <= 0)
        return experienceLine->setTxtArr({{LanguageConfig::Get(topLevelText), Color::COLOR_RED}});
    experienceLine->setTxtArr({{LanguageConfig::Get(experienceText) + "  ", Color::COLOR_WHITE},
                               {std::to_string(forecast.fed) + "/" + std::to_string(forecast.canTake),
                                forecast.isWasteful() ? Color::COLOR_RED : Color::COLOR_GREEN}});
}

void FairyUpView::chooseEater(const FairyItem& slot) {
    // The slot's item is there: WornFairies reports no tap on an empty slot.
    EmblemMgr::getInstance().UPLV_ITEM = slot._vo->world_id;
    showFairies();
}

void FairyUpView::toggleFood(const ItemRef& tapped) {
    const ItemRef fairy = tapped;
    if (fairy->isEmptyCell())
        return;
    // std::erase returns how many it removed, so one call both tests and takes out. With 7 and 9
    // chosen, a tap on 9 leaves 7; a tap on 4 then removes nothing, and 4 is added.
    if (std::vector<int>& food = FairyMgr::getInstance()._eatItems; std::erase(food, fairy->world_id) == 0)
        food.push_back(fairy->world_id);
    // Kept even when the tap took the fairy out of the food, so the name line tells of the last
    // one touched, chosen or not.
    touchedFood = fairy->world_id;
    showFairies();
}

void FairyUpView::showTouchedFood() {
    const ItemRef fairy = ItemManager::getInstance().get_item_by_id(touchedFood);
    // Checked again at each redraw: the name goes away once the fairy has been eaten or put on.
    if (fairy && !fairy->isWorn())
        pageControls::showName(*this, "_N_label_name_2", kindOf(*fairy), " (" + std::to_string(fairy->strong) + ")");
    else
        setText("_N_label_name_2", "");
}

void FairyUpView::chooseCommonFood() {
    // Replaces the whole choice, including what was picked by hand.
    FairyMgr::getInstance()._eatItems = fairyRules::commonFood();
    showFairies();
}
