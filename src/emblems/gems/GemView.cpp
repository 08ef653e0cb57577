/*
 * Lets the player pick a hero and a gem, then puts the gem in, takes it out or fills the free
 * holes in one go. A touch on a cell or a filled hole goes through `choose`, which stores the gem
 * in `GemMgr::WEAR_CFG` and offers one shared button. That button's state tells `wearOrTakeOut`
 * which way the gem goes. The moves themselves are left to `GemCtrl`, and the page redraws when
 * the bag or roster sends its notification.
 */
#include "emblems/gems/GemView.h"

#include "core/tables/LanguageConfig.h"
#include "emblems/cards/pageControls.h"
#include "emblems/gems/GemCtrl.h"
#include "emblems/gems/GemMgr.h"
#include "emblems/gems/gemRules.h"
#include "heroes/cards/EquipMerList.h"
#include "heroes/cards/heroSummary.h"
#include "heroes/roster/HeroSet.h"
#include "heroes/roster/YLCommonEvent.h"
#include "items/bag/ItemEvent.h"
#include "items/equip/equipRules.h"
#include "tips/warn.h"
#include "ui/widgets/usable.h"

namespace {

using YLSelectInstance::MERC_SELECT_GEM;

constexpr int levelText = 691, putInText = 692, takeOutText = 693, fillText = 1538;
constexpr Point fromCell{-120, 20}, fromHole{72, 10}; // the places of the button

const MercBaseInfo* currentHero() {
    return YLSelectManager::getInstance().getSelectMerc(MERC_SELECT_GEM);
}

// Gives an empty list when there is no hero, no template for it or no row for its career.
// `offerFill` uses that to disable the button.
std::vector<int> gemsToFillIn() {
    const MercBaseInfo* hero = currentHero();
    const MercInitCfgVo* kind = hero ? templateOf(*hero) : nullptr;
    const GemTypeCfg* liking = kind ? GemMgr::getInstance().getTypeCfg(kind->career) : nullptr;
    return liking ? gemRules::oneKeyFill(gemRules::holesOf(hero), *liking, ItemManager::getInstance().get_jewel())
                  : std::vector<int>();
}

std::string holeName(int number) {
    return "_gemmc_" + std::to_string(number);
}

} // namespace

void GemView::init() {
    ContentView::init();
    setBtnStyle(ContentBtnType::BTN_RETURN);
    loadClass({GemItem::LAYOUT, "item/item_equip_mer.ui"}, {this, [this] { setUiRPath("gem/gem_wear.ui"); }});
}

void GemView::onInitView() {
    heroRow = make<EquipMerList>(q("_listhead"), MERC_SELECT_GEM);
    heroRow->onChoice({this, &GemView::updateAll});
    grid = make<GemList>(
        QVLayout{.ItemWidth = 100, .ItemHeight = 98, .PageSize = 8, .Col = 2, .RowSpace = 2, .ColSpace = 2});
    grid->IsResetScrollPos = false;
    replaceElement(grid, q("_N_empty_list"));
    grid->onSelect({this, &GemView::touchCell});
    setBonus.emplace(*this, SetBonusKind::gems);
    wearButton.attach(b("_N_btn_wear"), {LanguageConfig::Get(putInText), LanguageConfig::Get(takeOutText)});

    setText("_N_btn_auto", LanguageConfig::Get(fillText));
    bindTouchEvent("_N_btn_wear", {this, &GemView::wearOrTakeOut});
    bindTouchEvent("_N_btn_auto", {this, &GemView::fillHoles});
    // The listener captures `number` by value, because the loop variable is gone by the time a
    // hole is touched.
    for (int number = 1; number <= gemRules::holeCount; ++number)
        bindTouchEvent(holeName(number), {this, [this, number] { touchHole(number); }});
}

void GemView::listen(Listening& on) {
    on.notification(ItemEvent::ITEM_CHANGE, {this, &GemView::updateBag});
    on.notification(YLCommonEvent::MERC_INFO_CHANGE, {this, &GemView::updateAll});
    on.notification(YLCommonEvent::MERC_EXINFO_CHANGE, {this, &GemView::updateMerc});
}

void GemView::onActive() {
    ContentView::onActive();
    updateAll();
}

void GemView::onDeactive() {
    wearButton.close();
    ContentView::onDeactive();
}

void GemView::updateAll() {
    heroRow->showCandidates();
    updateBag();
    updateMerc();
}

// What can be filled in depends on the bag and on the hero, so this method and `updateMerc` both
// end with `offerFill`.
void GemView::updateBag() {
    grid->setItems(equipRules::sorted(ItemManager::getInstance().get_jewel2()));
    showChosenGem();
    offerFill();
}

void GemView::updateMerc() {
    const MercBaseInfo* hero = currentHero();
    // 0 stands for no hero.
    wearButton.setHero(hero ? hero->mercId : 0);
    showHeroSummary(*this, hero, {"_N_label_YLname", "_N_label_atk", "_N_label_def", "_N_label_hp", "_N_career"});
    setText("_N_label_lv", hero ? "Lv." + std::to_string(hero->mercLv) : "");

    const gemRules::Holes holes = gemRules::holesOf(hero);
    for (int number = 1; number <= gemRules::holeCount; ++number) {
        const auto hole = q(holeName(number));
        // Holes count from 1 and `gems` from 0. With 4 holes open and 2 gems, holes 1 and 2 are
        // filled, 3 and 4 are empty, and 5 and 6 show the lock and their level. A gem beyond the
        // open holes isn't drawn.
        const bool isOpen = number <= holes.open, isFilled = isOpen && number <= std::ssize(holes.gems);
        CardFrame card(*this, {"_N_tab", "_N_pic"}, hole);
        // A gem whose table row is missing leaves `gem` null too, and its hole is drawn as an
        // empty one.
        if (const ItemCfg* gem = isFilled ? ItemManager::getInstance().get_cfg(holes.gems[number - 1]) : nullptr)
            card.showItem(*gem);
        else
            card.showPicture(std::string(isOpen ? "" : pageControls::lockPicture), CardFrame::plainGrade);
        const int openLevel = GemMgr::getInstance().getOpenLv(number);
        t("_N_txt", hole)
            ->setText(isOpen ? "" : LanguageConfig::phrase("{0}{1}", openLevel, LanguageConfig::Get(levelText)));
    }
    setBonus->update();
    offerFill();
}

void GemView::offerFill() {
    setUsable(*b("_N_btn_auto"), !gemsToFillIn().empty());
}

void GemView::showChosenGem() {
    // The stored id may be 0 or have no row; then `gem` is null and the `_nothing` element
    // appears.
    const ItemCfg* gem = ItemManager::getInstance().get_cfg(GemMgr::getInstance().WEAR_CFG);
    pageControls::showName(*this, "_N_label_gemname", gem);
    pageControls::showDescription(*this, "_N_label_gemshuxing", gem);
    setShown("_nothing", !gem);
}

void GemView::touchCell(const ItemRef& stack) {
    // The wearer 0 tells the button that this gem comes from the bag and not from a hero.
    if (!stack->isEmptyCell())
        choose(stack->cfg_id, *grid->LastTouchedItem(), fromCell, 0);
}

void GemView::touchHole(int number) {
    const gemRules::Holes holes = gemRules::holesOf(currentHero());
    // Without a hero no hole is open, so `currentHero()` isn't null past this test. Locked and
    // empty holes don't react.
    if (number <= holes.open && number <= std::ssize(holes.gems))
        choose(holes.gems[number - 1], *q(holeName(number)), fromHole, currentHero()->mercId);
}

void GemView::choose(int gem, const DisplayObject& cell, Point buttonOffset, int wearer) {
    GemMgr::getInstance().WEAR_CFG = gem;
    showChosenGem();
    // The offset is in the cell's own coordinates, so it goes through global ones into those of
    // the skin, where the button is placed.
    wearButton.offer(skin()->globalToLocal(cell.localToGlobal(buttonOffset)), wearer);
}

void GemView::wearOrTakeOut() {
    const MercBaseInfo* hero = currentHero();
    const int gem = GemMgr::getInstance().WEAR_CFG;
    // The button may be pressed before anything is chosen, or after `fillHoles` has cleared the
    // choice.
    if (!hero || gem <= 0)
        return;
    if (wearButton.takesOff())
        GemCtrl::getInstance().takeoff(hero->mercId, gem);
    else if (const int tip = gemRules::wearRefusal(gemRules::holesOf(hero), gem))
        warn(tip);
    else
        GemCtrl::getInstance().wear(hero->mercId, gem);
}

void GemView::fillHoles() {
    const MercBaseInfo* hero = currentHero();
    if (!hero)
        return;
    GemMgr::getInstance().WEAR_CFG = 0;
    showChosenGem();
    // The list is made once, before the first gem goes in. It already allows for the holes that
    // its earlier gems take, so the changes that each `wear` makes don't disturb it.
    for (const int gem : gemsToFillIn())
        GemCtrl::getInstance().wear(hero->mercId, gem);
}
