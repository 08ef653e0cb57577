/*
 * Runs the page on which items from the bag are fed to one worn treasure. The target and the picks
 * live in TreasureMgr as world ids; after a change to the picks the page shows its items again,
 * and showWork drops stale picks, refills the grid and works out the forecast. The strengthen
 * button hands both to serveMeal, together with treasureRules::meal to plan the feeding and
 * sendMeal to send it.
 */
#include "treasures/treasures/TStrongView.h"

#include "core/color/Color.h"
#include "core/color/ColorTxt2.h"
#include "core/notify/GameDispatcher.h"
#include "core/tables/LanguageConfig.h"
#include "emblems/cards/pageControls.h"
#include "items/bag/ItemEvent.h"
#include "items/cards/statIcon.h"
#include "items/equip/EquipMgr.h"
#include "items/treasures/TreasureMgr.h"
#include "treasures/sharedTexts.h"
#include "treasures/treasures/TreasureCtrl.h"
#include "treasures/treasures/treasureRules.h"

namespace {

constexpr QVLayout gridLayout{.ItemWidth = EquipItem::WIDTH,
                              .ItemHeight = EquipItem::HEIGHT,
                              .PageSize = 9,
                              .Col = 3,
                              .RowSpace = 0,
                              .ColSpace = 10};

void sendMeal(const Meal& meal) {
    TreasureCtrl::getInstance().request_qianghua(meal.target, meal.food);
    // The empty list also marks the time after sending: strengthen takes it, while the request is
    // open, as a repeated tap.
    TreasureMgr::getInstance().StrongItems.clear();
    GameDispatcher::sendNotify(ItemEvent::ITEM_CHANGE); // the ticks go too, whatever the server answers
}

void strengthen() {
    constexpr Diet diet{{.noTarget = 1623, .noFood = 1624, .atTop = 1625, .wasteful = 1627, .precious = 1626},
                        treasureRules::meal,
                        sendMeal};
    const TreasureMgr& model = TreasureMgr::getInstance();
    // An empty list alone does not stop the tap. With no request open it goes on to serveMeal,
    // which has a text for missing food.
    if (model.StrongItems.empty() && TreasureCtrl::getInstance().isFeeding())
        return; // a hasty second tap: the first has sent the food
    serveMeal(diet, model.StrongItem, model.StrongItems);
}

// The treasure comes by value, so its level can be altered here to ask what its main value would
// be at that level, while the item in the bag stays as it is.
FeedBlink::Texts textsAt(int level, ItemBase treasure, const ItemCfg& row) {
    treasure.strong = level;
    const auto value = equipRules::mainValue(treasure, row);
    return {FeedBlink::levelText(level, treasureRules::topLevel), value ? std::to_string(value->amount) : ""};
}

} // namespace

TStrongView::TStrongView()
    : TreasurePage({.layout = "item/item_treasure.ui", .noTreasureText = 1660, .successText = 1205, .wordSeconds = 1}) {
}

void TStrongView::onInitView() {
    TreasurePage::onInitView();
    setHeroRow(make<EquipMerList>(q("_listhead")));
    grid = make<TStrongList>(gridLayout);
    grid->IsResetScrollPos = false;
    grid->onSelect({this, &TStrongView::toggleFood});
    replaceElement(grid, q("_list"));
    unlocks = make<ColorTxt2>(&*t("_des"));
    blink.attach(t("_N_label_lv"), t("_value"), c("_N_canvas_line"));
    bindTouchEvent("_N_btn_zb", &strengthen);
    bindTouchEvent("_N_btn_auto", {this, &TStrongView::pickAutomatically});
    chosenId() = 0; // a new page starts on the first slot
}

void TStrongView::listen(Listening& on) {
    TreasurePage::listen(on);
    on.frame({&blink, &FeedBlink::nextFrame});
}

// A reference into TreasureMgr, so a choice made on the page is at once the target that strengthen
// reads and that forgetRole resets.
int& TStrongView::chosenId() {
    return TreasureMgr::getInstance().StrongItem;
}

void TStrongView::showWork(const ItemRef& treasure) {
    // EquipMgr gets its own copy of the hero, so it does not depend on how long the page keeps
    // one. Without a hero it gets null.
    EquipMgr::getInstance()._mercBase = hero() ? std::make_shared<const MercBaseInfo>(*hero()) : nullptr;
    std::vector<int>& food = TreasureMgr::getInstance().StrongItems;
    // Written back through the reference before the grid and the forecast are filled, so that
    // neither counts an item that has left the bag's feedable items.
    food = treasureRules::feedable(food);
    grid->setItems(treasureRules::feedGrid());

    // No treasure and a treasure without a table row are treated alike from here on: the other
    // message is shown and the blink gets empty texts.
    const ItemCfg* row = treasure ? ItemManager::getInstance().get_cfg(treasure->cfg_id) : nullptr;
    setShown("treasure", row != nullptr);
    setShown("noTreasure", row == nullptr);
    if (!row)
        return blink.show({}, {}, {}, {});
    showItemInfo(*treasure, *row);
    showForecast(*treasure, *row);
}

void TStrongView::showItemInfo(const ItemBase& treasure, const ItemCfg& row) {
    pageControls::showName(*this, "_itemName", &row, " +" + std::to_string(treasure.strong));
    showStatIcon(*this, "_valueTab", equipRules::mainValue(treasure, row));

    const auto& rows = TreasureMgr::getInstance().getLockCfgArr(row.id);
    std::vector<TextSegment> lines;
    for (const ColorLine& line : ItemManager::getInstance().get_treasure_color_attri_format(treasure.strong, rows))
        lines.push_back({line.text, line.color});
    unlocks->setTxtArr(lines);
}

void TStrongView::showForecast(const ItemBase& treasure, const ItemCfg& row) {
    const feedRules::Forecast forecast = treasureRules::forecast(treasure, TreasureMgr::getInstance().StrongItems);
    const bool isAtTop = forecast.canTake <= 0;
    // The food is added to what the treasure already has: with exp 30, fed 50 and a need of 100
    // the label reads 80/100. At the top level a text takes the place of the fraction.
    setText("_N_label_exp", isAtTop
                                ? LanguageConfig::Get(topLevelText)
                                : std::to_string(forecast.fed + treasure.exp) + "/" + std::to_string(forecast.need));
    // Red has two causes, a treasure that can take no more and food of which a part would be
    // wasted.
    t("_N_label_exp")->setColor(isAtTop || forecast.isWasteful() ? Color::COLOR_RED : Color::COLOR_GREEN);

    const FeedBlink::Texts now = textsAt(treasure.strong, treasure, row);
    // The first texts carry the bare level number, the other two pairs the form that levelText
    // gives. The last pair is worked out for the level after the meal.
    blink.show(forecast, {std::to_string(treasure.strong), now.value}, now, textsAt(forecast.after.lv, treasure, row));
}

void TStrongView::toggleFood(const ItemRef& item) {
    std::vector<int>& food = TreasureMgr::getInstance().StrongItems;
    // erase returns the number of ids it removed. Zero means that the item was not picked yet, so
    // it is added at the end, which keeps the order of choice.
    if (std::erase(food, item->world_id) == 0)
        food.push_back(item->world_id);
    showItems();
}

void TStrongView::pickAutomatically() {
    // Replaces the whole list: what the player ticked by hand is dropped unless the automatic pick
    // has it too.
    TreasureMgr::getInstance().StrongItems = treasureRules::automaticPick();
    showItems();
}
