/*
 * Keeps a hero, his four slots and one chosen item in step. A new hero, a change in the roster or
 * an activation runs showAll, while a change in the bag or a tap on a slot needs only showItems.
 * The subclass draws the slots and the work, and holds the chosen id by reference. It must call
 * setHeroRow before the page becomes active, because hero() and showAll dereference the row.
 */
#include "treasures/WornItemsPage.h"

#include "engine/base/findIn.h"
#include "heroes/roster/YLCommonEvent.h"
#include "items/bag/ItemEvent.h"

#include <algorithm>

void WornItemsPage::init() {
    ContentView::init();
    setBtnStyle(ContentBtnType::BTN_RETURN);
    loadClass({setup.slotLayout}, {this, [this] { setUiRPath(setup.layout); }});
}

void WornItemsPage::listen(Listening& on) {
    on.notification(ItemEvent::ITEM_CHANGE, {this, &WornItemsPage::showItems});
    on.notification(YLCommonEvent::MERC_INFO_CHANGE, {this, &WornItemsPage::showAll});
}

void WornItemsPage::onActive() {
    ContentView::onActive();
    showAll();
}

void WornItemsPage::setHeroRow(Ref<EquipMerList> row) {
    heroRow = std::move(row);
    heroRow->onChoice({this, &WornItemsPage::showAll});
}

void WornItemsPage::placeSlot(int number, const Ref<DisplayObject>& cell) {
    const std::string slotName = std::string(setup.slotName) + std::to_string(number);
    replaceElement(cell, q(slotName));
    cell->name = slotName;
    bindTouchEvent(slotName, {this, [this, number] {
                                  // What is worn is read at the tap, not when the slot is placed,
                                  // so a changed item gives its present id and an empty slot does
                                  // nothing.
                                  if (const ItemManager::Slots worn = wornItems(); worn.contains(number))
                                      chooseSlot(number, worn.at(number)->world_id);
                              }});
}

void WornItemsPage::chooseSlot(int /*number*/, int worldId) {
    chosenId() = worldId;
    showItems();
}

void WornItemsPage::showAll() {
    heroRow->showCandidates();
    showItems();
}

void WornItemsPage::showItems() {
    const ItemManager::Slots worn = wornItems();
    // The choice may belong to another hero or to an item taken off. It then falls to the first
    // item worn, or to 0 when there is none, before showWork reads it.
    if (std::ranges::none_of(worn, [&](const auto& slot) { return slot.second->world_id == chosenId(); }))
        chosenId() = worn.empty() ? 0 : worn.begin()->second->world_id;

    showHeroSummary(*this, hero(), setup.health);
    for (int number = 1; number <= SLOTS; ++number) {
        const ItemRef* item = findIn(worn, number);
        showSlot(number, item ? *item : nullptr);
    }
    showWork(chosenItem());
}

const MercBaseInfo* WornItemsPage::hero() const {
    return YLSelectManager::getInstance().getSelectMerc(heroRow->selection);
}

ItemRef WornItemsPage::chosenItem() {
    return chosenId() == 0 ? nullptr : ItemManager::getInstance().get_item_by_id(chosenId());
}

ItemManager::Slots WornItemsPage::wornItems() const {
    const MercBaseInfo* wearer = hero();
    if (!wearer || wearer->mercId == 0)
        return {};
    ItemManager::Slots worn = (ItemManager::getInstance().*setup.wornBy)(wearer->mercId);
    // Slots outside 1 to 4 have no cell here; left in, one of them could become the chosen item
    // without being visible.
    std::erase_if(worn, [](const auto& slot) { return slot.first < 1 || slot.first > SLOTS; });
    return worn;
}
