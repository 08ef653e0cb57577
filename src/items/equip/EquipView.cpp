/*
 * Runs the equipment screen: choosing a hero, a worn slot or a grid card sets the shown ids, and
 * the rest is drawn again from the bag and the roster. `updateMerc` has to run before
 * `updateEquip`, because the worn items are looked up by the hero id that it sets. Wearing,
 * locking and selling are handed on to other classes, and the change notifications bring the
 * result back to the screen. A null `details` means that the layout doesn't stand yet; `updateAll`
 * and the pool methods do nothing until then.
 */
#include "items/equip/EquipView.h"

#include "core/tables/LanguageConfig.h"
#include "engine/base/findIn.h"
#include "heroes/cards/EquipMerList.h"
#include "heroes/cards/heroSummary.h"
#include "heroes/roster/YLCommonEvent.h"
#include "items/bag/ItemController.h"
#include "items/cards/menuPlaces.h"
#include "items/equip/EquipDetails.h"
#include "items/equip/EquipList.h"
#include "items/equip/EquipMgr.h"
#include "items/equip/equipSales.h"
#include "tips/warn.h"
#include "ui/view/TouchEventCheck.h"
#include "ui/widgets/usable.h"

#include <algorithm>

namespace {

using YLSelectInstance::MERC_SELECT_EQUIP;

constexpr int putOnText = 733, takeOffText = 734, sellAllText = 1516, sellText = 1517;
constexpr Point slotsPlace{24, 124}, gridPlace{24, 271};

// Several buttons of this layout share a name, so they can't be bound by it.
void setUpButton(CaptionButton& button, int captionText, const EventHandler& onPress) {
    button.setText(LanguageConfig::Get(captionText));
    button.addEventListener(PushButton::TRIGGERED, onPress);
}

} // namespace

// Both are defined here and not in the header, which only declares `EquipDetails`: destroying the
// `unique_ptr` to it needs the complete type.
EquipView::EquipView() = default;
EquipView::~EquipView() = default;

void EquipView::init() {
    ContentView::init();
    setBtnStyle(ContentBtnType::BTN_RETURN);
    // The page asks for its own layout only after that of the cards, since `onInitView` builds
    // slots and grids out of such cards.
    loadClass(EquipItem::layoutFile, {this, [this] { setUiRPath("item/item_equip.ui"); }});
}

void EquipView::onInitView() {
    equipmentGrid = addGrid();
    treasureGrid = addGrid();
    addSlots();
    heroRow = make<EquipMerList>(q("_listhead"));
    heroRow->onChoice({this, &EquipView::updateAll});
    // Non-null details tell `updateAll` that the hero row, grids and slots exist, so this has to
    // come after them. The `showList` call at the end then fills the page.
    details = std::make_unique<EquipDetails>(*this);
    hide("_N_label_num", "_N_canvas_numbg");
    wearButton.attach(b("_btn1", q("_btnTab")), q("_btnTab"),
                      {LanguageConfig::Get(putOnText), LanguageConfig::Get(takeOffText)});
    sellMenu.attach(*this, equipSales::gear);
    bindButtons();
    showList(ListType::equipment);
}

// Grids and slots go to the bottom of the layout, so that the menus lie above them.
Ref<EquipList> EquipView::addGrid() {
    const auto grid = make<EquipList>();
    grid->setPosition(gridPlace.x, gridPlace.y);
    // Captures the grid itself and not the local `Ref`, which ends with this method.
    grid->onSelect({this, [this, &tapped = *grid](const ItemRef& item) { clickCard(tapped, *item); }});
    skin()->addChildAt(grid, 0);
    return grid;
}

void EquipView::addSlots() {
    for (int number = 1; number <= EquipItem::SLOTS; ++number) {
        const auto slot = slots.emplace_back(make<EquipItem>(nullptr, number));
        slot->name = "slot" + std::to_string(number);
        // Numbers start at 1, so the first slot stands at x 24 and each later one a card and a gap
        // further right.
        slot->setPosition(slotsPlace.x + (number - 1) * (EquipItem::WIDTH + EquipItem::GAP), slotsPlace.y);
        slot->addTouchListener({this, [this, &tapped = *slot](TouchEvent& event) {
                                    if (TouchEventCheck::isRelease(event))
                                        touchEquip(tapped);
                                }});
        skin()->addChildAt(slot, 0);
    }
}

void EquipView::bindButtons() {
    bindTouchEvent({"_N_btn_zb", "_N_canvas_choose"}, {this, [this] { showList(ListType::equipment); }});
    bindTouchEvent({"_N_btn_bw", "_N_canvas_choose2"}, {this, [this] { showList(ListType::treasures); }});
    bindTouchEvent("_lock_touch", {this, &EquipView::toggleLock});
    b("_btn1", q("_btnTab"))->addEventListener(PushButton::TRIGGERED, {this, &EquipView::wearOrTakeOff});
    setUpButton(*b("_btn2"), sellText, {this, [this] { equipSales::sellOne(ITEM_ID); }});
    setUpButton(*b("_btn"), sellAllText, {&sellMenu, &SaleMenu::open});
}

// Mirrors `OnPutIntoPool`: the grids listen only while the page is out of the pool. Without a
// layout there are no grids to attach.
void EquipView::OnGetFromPool() {
    if (!details)
        return;
    equipmentGrid->AddListener();
    treasureGrid->AddListener();
}

void EquipView::OnPutIntoPool() {
    if (!details)
        return;
    equipmentGrid->RemoveListener();
    treasureGrid->RemoveListener();
}

void EquipView::listen(Listening& on) {
    // A change in the bag leaves the hero row alone. A change in the roster runs the full update,
    // because the candidates and the chosen hero may differ afterwards.
    on.notification(ItemEvent::ITEM_CHANGE, {this, &EquipView::updateEquip});
    on.notification(YLCommonEvent::MERC_INFO_CHANGE, {this, &EquipView::updateAll});
    on.notification(YLCommonEvent::MERC_EXINFO_CHANGE, {this, &EquipView::updateMerc});
}

void EquipView::onActive() {
    updateAll();
}

// Closes whatever belongs to the shown item, so that no menu or arrow lingers when the page opens
// again with another one.
void EquipView::onDeactive() {
    wearButton.close();
    sellMenu.close();
    if (details)
        details->showArrow(equipRules::Verdict::same);
    ContentView::onDeactive();
}

void EquipView::updateAll() {
    if (!details)
        return;
    heroRow->showCandidates();
    updateMerc();
    updateEquip();
}

void EquipView::updateMerc() {
    const MercBaseInfo* hero = YLSelectManager::getInstance().getSelectMerc(MERC_SELECT_EQUIP);
    EquipMgr::getInstance()._mercBase = hero ? std::make_shared<const MercBaseInfo>(*hero) : nullptr;
    // Without a chosen hero the id is 0, which leaves `wornItems` empty and makes `wearOrTakeOff`
    // do nothing.
    MER_ID = hero ? hero->mercId : 0;
    wearButton.setHero(MER_ID);
    showHeroSummary(*this, hero);
}

void EquipView::updateEquip() {
    ItemManager& bag = ItemManager::getInstance();
    const ItemManager::Slots worn = wornItems();
    // Has to come before the cells are filled: it may change `ITEM_ID` and the shared mark, and
    // the cells read that mark when they draw.
    keepShownItemOnScreen(worn);
    equipmentGrid->setItems(equipRules::sorted(bag.get_equipments()));
    treasureGrid->setItems(equipRules::sorted(bag.get_treasure()));
    for (const Ref<EquipItem>& slot : slots) {
        // `worn` is keyed by position. A position with nothing in it gives the slot null, and
        // `touchEquip` ignores a tap on such a slot.
        const ItemRef* item = findIn(worn, slot->_isEquip);
        slot->setInfo(item ? *item : nullptr);
    }
    showItemInfo(worn);
}

// An item that has gone, or that is worn but not in these slots, gives way to the first worn one.
void EquipView::keepShownItemOnScreen(const ItemManager::Slots& worn) {
    std::vector<int> inSlots;
    for (const auto& [position, item] : worn)
        if (position <= EquipItem::SLOTS)
            inSlots.push_back(item->world_id);
    const ItemRef shown = ItemManager::getInstance().get_item_by_id(ITEM_ID);
    if (shown)
        wearButton.closeUnlessWornBy(shown->role_id);
    // With 51 and 52 in the slots, an unworn 70 stays shown and so does 52, but 60 worn by another
    // hero gives way to 51. If the slots are empty too, the id becomes 0 and the panel is cleared.
    if (shown && (!shown->isWorn() || std::ranges::count(inSlots, ITEM_ID) > 0))
        return;
    ITEM_ID = EquipMgr::getInstance()._ItemID = inSlots.empty() ? 0 : inSlots.front();
    wearButton.close();
}

void EquipView::showItemInfo(const ItemManager::Slots& worn) {
    ItemManager& bag = ItemManager::getInstance();
    const ItemRef item = bag.get_item_by_id(ITEM_ID);
    // An item whose table row can't be found is treated like one that has gone.
    if (const ItemCfg* row = item ? bag.get_cfg(item->cfg_id) : nullptr) {
        details->show(*item, *row, worn);
    } else {
        ITEM_ID = 0;
        details->clear();
    }
    // Comes after the branches above, so that the button follows an id that was just reset to 0.
    setUsable(*b("_btn2"), equipSales::canSell(ITEM_ID));
}

void EquipView::showList(ListType type) {
    // Set before `updateAll`, since `wornItems` chooses by it: changing the tab swaps the slots'
    // contents as well as the grid.
    listType = type;
    const bool equipment = type == ListType::equipment;
    equipmentGrid->setVisible(equipment);
    treasureGrid->setVisible(!equipment);
    setShown("_N_canvas_choose", equipment);
    setShown("_N_canvas_choose2", !equipment);
    updateAll();
}

ItemManager::Slots EquipView::wornItems() const {
    ItemManager& bag = ItemManager::getInstance();
    if (MER_ID == 0)
        return {};
    return listType == ListType::equipment ? bag.get_role_equipments(MER_ID) : bag.get_role_treasure_only(MER_ID);
}

// An empty cell takes the mark away and leaves the details.
void EquipView::chooseItem(int worldId) {
    EquipMgr::getInstance()._ItemID = worldId;
    if (worldId > 0)
        ITEM_ID = worldId;
    updateEquip();
}

// The item is a copy, and the cell's place and mask are read first, because `chooseItem` refills
// both grids and the cell may hold something else afterwards.
void EquipView::clickCard(const EquipList& grid, ItemBase item) {
    const auto cell = grid.LastTouchedItem();
    const Point cellPlace = skin()->globalToLocal(cell->localToGlobal({0, 0}));
    const bool wearable = !cell->_hasMask && MER_ID != 0;
    chooseItem(item.world_id);
    if (item.isEmptyCell())
        return;
    // Stays behind `chooseItem`, whose update may close the menu. Only a card without a mask, with
    // a hero chosen, gets the offer.
    if (wearable)
        wearButton.offer(menuPlaces::besideCell(cellPlace), item.role_id);
    else
        wearButton.close();
    // The check uses the state from before the update; tapping a locked or plain item calls
    // nothing.
    if (item.state == ItemState::NEW)
        ItemController::getInstance().set_tip(item.world_id);
}

void EquipView::touchEquip(const EquipItem& slot) {
    if (!slot._vo)
        return;
    chooseItem(slot._vo->world_id);
    wearButton.offer(menuPlaces::besideSlot({slot.x(), slot.y()}), slot._vo->role_id);
}

// One button serves both directions. The item's state at the moment of the press decides, not the
// caption, and an item that has gone meanwhile is ignored.
void EquipView::wearOrTakeOff() {
    const ItemRef item = ItemManager::getInstance().get_item_by_id(ITEM_ID);
    if (!item || MER_ID == 0)
        return;
    if (item->isWorn())
        ItemController::getInstance().take_off(MER_ID, ITEM_ID);
    else
        ItemController::getInstance().put_on(MER_ID, ITEM_ID);
}

void EquipView::toggleLock() {
    const ItemRef item = ItemManager::getInstance().get_item_by_id(ITEM_ID);
    if (!item)
        return;
    // Any state but `LOCKED` leads to locked, `NEW` included. Unlocking leads to `PLAIN`, so an
    // item doesn't become new again this way.
    const bool locks = item->state != ItemState::LOCKED;
    ItemController::getInstance().set_state(ITEM_ID, locks ? ItemState::LOCKED : ItemState::PLAIN);
    warn(LanguageConfig::phrase(locks ? "已锁定，不会出现在宝物强化材料列表里" : "已解锁，会出现宝物强化材料列表里"));
}
