/*
 * Shows a hero's worn fairies beside the unworn ones and sends requests to put on or take off the
 * chosen one. A tap on a slot or a cell goes through choose, which records the fairy and redraws,
 * and then places the one shared button beside it. The button acts on chosenId and the hero
 * selected in WornFairies. Item changes run showFairies again, so the texts and the button follow
 * the fairy's new state.
 */
#include "treasures/fairies/FairyWearView.h"

#include "core/tables/LanguageConfig.h"
#include "emblems/cards/pageControls.h"
#include "emblems/emblems/EmblemMgr.h"
#include "heroes/cards/EmblemMer.h"
#include "heroes/roster/YLCommonEvent.h"
#include "items/bag/ItemController.h"
#include "treasures/fairies/FairyCtrl.h"
#include "treasures/fairies/FairyMgr.h"
#include "treasures/fairies/fairyRules.h"
#include "ui/widgets/usable.h"

namespace {

using EmblemInstance::EMBLEM_ITEM_FAIRY_WEAR;

constexpr int hintText = 1526, previewText = 1525;
constexpr int wearRows = 4;
constexpr Point buttonOffset{60, -10}; // from the cell
constexpr double pageRight = 620;

ItemRef itemOf(int worldId) {
    return ItemManager::getInstance().get_item_by_id(worldId);
}

} // namespace

void FairyWearView::init() {
    ContentView::init();
    setBtnStyle(ContentBtnType::BTN_RETURN);
    loadClass({EmblemMer::LAYOUT, FairyCard::LAYOUT}, {this, [this] { setUiRPath("fairy/fairy_equip.ui"); }});
}

void FairyWearView::onInitView() {
    setText("_N_label_info", LanguageConfig::Get(hintText));
    setText("_N_btn_view", LanguageConfig::Get(previewText));
    worn.attach(*this, {.pickerMode = YLSelectInstance::MERC_SELECT_FAIRY_WEAR,
                        .slotMode = EMBLEM_ITEM_FAIRY_WEAR,
                        .heroChosen = {this, &FairyWearView::showAll},
                        .slotTapped = {this, &FairyWearView::onSlotTap}});
    grid = make<FairyWearList>(q("_N_list"), wearRows, EMBLEM_ITEM_FAIRY_WEAR);
    grid->onSelect({this, &FairyWearView::onGridTap});
    wearButton.attach(b("_N_btn_wear"), {LanguageConfig::phrase("装备"), LanguageConfig::phrase("卸下")});
    bindTouchEvent("_N_btn_wear", {this, &FairyWearView::wearOrTakeOff});
    // chosenId is read at the tap, not when the button is bound.
    bindTouchEvent("_N_btn_view", {this, [this] { FairyCtrl::getInstance().showPreview(itemOf(chosenId)); }});
}

void FairyWearView::listen(Listening& on) {
    on.notification(ItemEvent::ITEM_CHANGE, {this, &FairyWearView::showFairies});
    on.notification(YLCommonEvent::MERC_INFO_CHANGE, {this, &FairyWearView::showAll});
}

void FairyWearView::onActive() {
    ContentView::onActive();
    showAll();
}

void FairyWearView::onDeactive() {
    wearButton.close();
    ContentView::onDeactive();
}

void FairyWearView::showAll() {
    // The heroes come first, since heroId reads the list's selection, and both the button and the
    // slots depend on it.
    worn.showHeroes();
    wearButton.setHero(worn.heroId());
    showFairies();
}

void FairyWearView::showFairies() {
    worn.showSlots();
    grid->setFairies(ItemManager::getInstance().get_fairys_no_exp());
    showChosen();
}

void FairyWearView::showChosen() {
    const ItemRef fairy = itemOf(chosenId);
    const ItemCfg* row = fairy ? ItemManager::getInstance().get_cfg(fairy->cfg_id) : nullptr;
    // A fairy that has left the bag, or has no row in the table, counts as no choice: the hint
    // appears, the button closes and chosenId goes back to 0.
    setShown("noChoice", !row);
    setUsable(*b("_N_btn_view"), row);
    if (!row) {
        wearButton.close();
        chosenId = 0;
        return clearTxt(t("_N_label_name"), t("_N_label_skill"));
    }
    // offerButton gave the button the fairy's role_id of that moment. Putting the fairy on or
    // taking it off changes it, and the button then no longer fits.
    wearButton.closeUnlessWornBy(fairy->role_id);
    const int topLevel = FairyMgr::getInstance().getMaxLv(row->id);
    pageControls::showName(*this, "_N_label_name", row,
                           LanguageConfig::phrase("（Lv.{0}/{1}）", fairy->strong, topLevel));
    setText("_N_label_skill", fairyRules::effectAt(*fairy, fairy->strong));
}

// An empty cell takes the tick away and leaves the texts.
void FairyWearView::choose(int worldId) {
    // Set before the redraw, as the cells take their tick from it.
    EmblemMgr::getInstance().select_dic[EMBLEM_ITEM_FAIRY_WEAR] = worldId;
    if (worldId > 0)
        chosenId = worldId;
    showFairies();
}

void FairyWearView::onGridTap(const ItemRef& tapped) {
    // A copy, because choose refills the grid, and the reference may point into the data that is
    // replaced; the fairy is still needed afterwards.
    const ItemRef fairy = tapped;
    choose(fairy->world_id);
    if (fairy->isEmptyCell())
        return;
    // The cell is looked up after the redraw, which may have made new ones. Without a cell for the
    // fairy, or without a hero to wear it, no button is offered.
    if (const auto cells = grid->getCells(&ItemBase::world_id, fairy->world_id); !cells.empty() && worn.heroId() != 0)
        offerButton(*cells.front(), *fairy);
    if (fairy->state == ItemState::NEW)
        ItemController::getInstance().set_tip(fairy->world_id);
}

void FairyWearView::onSlotTap(const FairyItem& slot) {
    // Copied for the same reason: the redraw calls setInfo on this slot. The slot itself stays, so
    // its place can still be used below.
    const ItemRef fairy = slot._vo;
    choose(fairy->world_id);
    offerButton(slot, *fairy);
}

void FairyWearView::offerButton(const DisplayObject& cell, const ItemBase& fairy) {
    const auto button = b("_N_btn_wear");
    // Cell and button have different parents, so the point goes through global coordinates into
    // those of the skin.
    const Point place = skin()->globalToLocal(cell.localToGlobal(buttonOffset));
    button->parent()->addChild(button); // in front of the cells
    // Keeps the button's right edge within the page: at a width of 100, x is at most 520, so 560
    // becomes 520 while 300 stays.
    wearButton.offer({std::min(place.x, pageRight - button->width()), place.y}, fairy.role_id);
}

void FairyWearView::wearOrTakeOff() {
    const ItemRef fairy = itemOf(chosenId);
    // The fairy or the hero may have gone while the button was open.
    if (!fairy || worn.heroId() == 0)
        return;
    if (fairy->isWorn())
        ItemController::getInstance().take_off(worn.heroId(), chosenId);
    else
        ItemController::getInstance().put_on(worn.heroId(), chosenId);
}
