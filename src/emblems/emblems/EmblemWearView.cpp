/*
 * Lists the unworn emblems, shows one in detail, and offers to wear, take off or sell it. A touch
 * on a cell or a slot goes through choose, which notes the emblem and redraws the page, and then
 * opens the wear button beside the touched place. Two ids are kept: select_dic holds the ticked
 * item, ITEM_ID the one in the details, and they may differ. Wearing is only requested from
 * ItemController; the page changes when the bag or the roster reports it.
 */
#include "emblems/emblems/EmblemWearView.h"

#include "core/color/ColorTxt2.h"
#include "core/tables/LanguageConfig.h"
#include "emblems/cards/EmblemList.h"
#include "emblems/cards/pageControls.h"
#include "emblems/emblems/EmblemMgr.h"
#include "heroes/cards/heroSummary.h"
#include "heroes/picker/YLSelectInstance.h"
#include "heroes/roster/MercBaseInfo.h"
#include "heroes/roster/YLCommonEvent.h"
#include "items/bag/ItemController.h"
#include "items/cards/VerdictArrow.h"
#include "items/cards/menuPlaces.h"
#include "items/equip/equipSales.h"
#include "pages/ShowContentEvent.h"
#include "ui/widgets/usable.h"

namespace {

constexpr int putOnText = 746, takeOffText = 747;
constexpr int sellText = 1514, getMoreText = 1515, sellAllText = 1516;
constexpr Point arrowPlace{150, 325};
constexpr equipSales::Wares emblems{
    .unworn = &ItemManager::get_emblem, .precious = {735, 736, 737}, .sellAll = {741, 744, 745}, .commonQuality = 738};

// Counts level and rank too, so the verdict compares emblems as they have grown. The second
// parameter is there only for the signature that equipRules::judge takes.
std::int64_t valueOf(const ItemBase& emblem, const ItemCfg&) {
    return EmblemMgr::getInstance().get_emblem_attri(emblem).value;
}

} // namespace

EmblemWearView::EmblemWearView()
    : EmblemPage("emblem/emblem_wear.ui", EmblemInstance::EMBLEM_ITEM_WEAR, YLSelectInstance::MERC_SELECT_EMBLEM_WEAR) {
}

void EmblemWearView::onInitView() {
    EmblemPage::onInitView();
    grid = make<EmblemList>(q("_N_empty_list"), mode);
    grid->onSelect({this, [this](const ItemRef& item) { touchCell(item); }});
    attributes = make<ColorTxt2>(&*t("_N_label_emblemlv"));
    // The coloured text is made from the plain label first and then takes its place, because one
    // label can't show a colour for each line.
    replaceElement(attributes, q("_N_label_emblemlv"));
    arrow = container("_details")->add<VerdictArrow>(arrowPlace);
    wearButton.attach(b("_btn1", q("_btnTab")), q("_btnTab"),
                      {LanguageConfig::Get(putOnText), LanguageConfig::Get(takeOffText)});
    sellMenu.attach(*this, emblems);
    bindButtons();
}

void EmblemWearView::bindButtons() {
    pageControls::setCaptions(
        *this, {{"_N_btn_sell", sellText}, {"_N_btn_get", getMoreText}, {"_N_btn_sellall", sellAllText}});
    bindTouchEvent("_N_btn_sell", {this, [this] { equipSales::sellOne(ITEM_ID, emblems); }});
    bindTouchEvent("_N_btn_get", {this, [] { ShowContentEvent::sendForKey(PopKey::HZ_COPY); }});
    bindTouchEvent("_N_btn_sellall", {&sellMenu, &SaleMenu::open});
    // The sale menu has a button of the same name.
    b("_btn1", q("_btnTab"))->addEventListener(PushButton::TRIGGERED, {this, &EmblemWearView::wearOrTakeOff});
}

void EmblemWearView::listen(Listening& on) {
    EmblemPage::listen(on);
    // Only the summary and the wear button's hero are refreshed; the list of emblems isn't rebuilt
    // for this.
    on.notification(YLCommonEvent::MERC_EXINFO_CHANGE, {this, &EmblemWearView::showHero});
}

void EmblemWearView::onDeactive() {
    wearButton.close();
    sellMenu.close();
    // Both ids are cleared, so the page opens again without a tick and with "_nothing" in place of
    // the details.
    ITEM_ID = EmblemMgr::getInstance().select_dic[mode] = 0;
    // There is no arrow until onInitView has run.
    if (arrow)
        arrow->show(equipRules::Verdict::same);
    EmblemPage::onDeactive();
}

// The details are redrawn with the rest, because the shown emblem may have been sold or have
// changed its wearer.
void EmblemWearView::update() {
    grid->data().update(equipRules::sorted(ItemManager::getInstance().get_emblem()), &ItemBase::world_id);
    fillSlots();
    showHero();
    showDetails();
}

void EmblemWearView::showHero() {
    // 0 tells the button that there is no hero.
    wearButton.setHero(hero() ? hero()->mercId : 0);
    showHeroSummary(*this, hero(), {"_N_label_name", "_N_label_atk", "_N_label_def", "_N_label_hp", "_N_career"});
}

void EmblemWearView::showDetails() {
    ItemManager& bag = ItemManager::getInstance();
    // Looked up anew by its id each time. Once the item is gone, row is null, the details are
    // hidden and the wear button closes.
    const ItemRef item = bag.get_item_by_id(ITEM_ID);
    const ItemCfg* row = item ? bag.get_cfg(item->cfg_id) : nullptr;
    // offer was given the role_id of that moment, so the button closes once the emblem has been
    // put on or taken off.
    if (row)
        wearButton.closeUnlessWornBy(item->role_id);
    else
        wearButton.close();
    setUsable(*b("_N_btn_sell"), equipSales::canSell(ITEM_ID));
    setShown("_details", row != nullptr);
    setShown("_nothing", !row);
    // Set before the return, so that an old verdict doesn't outlast its emblem.
    arrow->show(row ? equipRules::judge(*item, *row, wornEmblems(), &valueOf) : equipRules::Verdict::same);
    if (!row)
        return;

    pageControls::showName(*this, "_N_label_emblemname", row, LanguageConfig::phrase("（Lv.{0}）", item->strong));
    showKindIcon(row->type_2);
    setText("_N_label_emblematk", std::to_string(valueOf(*item, *row)));
    setText("_N_label_materialnum", std::to_string(row->silver));
    std::vector<TextSegment> lines;
    for (const ColorLine& line : bag.get_color_attri_format(item->attri))
        lines.push_back({line.text, line.color});
    attributes->setTxtArr(lines);
}

// An empty cell takes the tick away and leaves the details.
void EmblemWearView::choose(int worldId) {
    EmblemMgr::getInstance().select_dic[mode] = worldId;
    // With 17 in the details, a touch on an empty cell leaves ITEM_ID at 17 while nothing is
    // ticked any more.
    if (worldId > 0)
        ITEM_ID = worldId;
    // Comes last, as the redrawing reads both ids.
    update();
}

// The item is taken by value: choose refills the list, and a reference into its data might not
// survive that.
void EmblemWearView::touchCell(ItemRef item) {
    choose(item->world_id);
    if (item->isEmptyCell())
        return;
    // Searched only after choose has refilled the list. If no cell shows the item, there is no
    // place for the button and none is offered.
    const auto cells = grid->getCells(&ItemBase::world_id, item->world_id);
    // The cell lies inside the list, so its corner is converted to global coordinates and from
    // there to the page's.
    if (hero() && !cells.empty())
        wearButton.offer(menuPlaces::besideCell(skin()->globalToLocal(cells.front()->localToGlobal({0, 0}))),
                         item->role_id);
    // Stands outside the test above, so a new emblem is reported even when there is no hero to
    // wear it.
    if (item->state == ItemState::NEW)
        ItemController::getInstance().set_tip(item->world_id);
}

// EmblemPage calls this for filled slots only, so _vo is there. A slot's own x and y serve as they
// are, without the conversion that a cell needs.
void EmblemWearView::touchSlot(const EmblemItem& filled) {
    choose(filled._vo->world_id);
    wearButton.offer(menuPlaces::besideSlot({filled.x(), filled.y()}), filled._vo->role_id);
}

void EmblemWearView::wearOrTakeOff() {
    const MercBaseInfo* wearer = hero();
    if (!wearer)
        return;
    // The button knows which of its two captions it offers, and that decides the request. Both
    // name the chosen hero and the emblem in the details, not the ticked one.
    if (wearButton.takesOff())
        ItemController::getInstance().take_off(wearer->mercId, ITEM_ID);
    else
        ItemController::getInstance().put_on(wearer->mercId, ITEM_ID);
}
