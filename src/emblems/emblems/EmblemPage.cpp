/*
 * Builds the row of heroes and the three slots, and redraws them as the data changes. A new choice
 * of hero, a change of the roster or the page's activation refreshes the row first and then calls
 * the subclass's update; a change of the bag goes to onBagChange, which by default leaves the row
 * alone. The hero isn't stored here but read from YLSelectManager each time, under the page's own
 * picker mode.
 */
#include "emblems/emblems/EmblemPage.h"

#include "emblems/cards/EmblemItem.h"
#include "heroes/cards/EmblemMerList.h"
#include "heroes/roster/YLCommonEvent.h"
#include "items/bag/ItemEvent.h"

namespace {

// slotItems lists the same three slots by hand, so the two must change together.
constexpr int slotCount = 3;

} // namespace

void EmblemPage::init() {
    ContentView::init();
    setBtnStyle(ContentBtnType::BTN_RETURN);
    // The page's own path is set only in the callback, once the two card layouts are loaded.
    loadClass({EmblemMer::LAYOUT, EmblemItem::LAYOUT}, {this, [this] { setUiRPath(layout); }});
}

void EmblemPage::onInitView() {
    heroRow = make<EmblemMerList>(q("_N_listhead"), select_mode);
    heroRow->onChoice({this, &EmblemPage::updateAll});
    for (int number = 1; number <= slotCount; ++number) {
        const auto slot = slots.emplace_back(make<EmblemItem>(nullptr, mode, number));
        replaceElement(slot, q("_N_slot_" + std::to_string(number)));
        // The lambda refers to the item itself and not to the vector's element, so it stays valid
        // while the vector grows. Empty slots stop here, and touchSlot may rely on _vo.
        bindTouchEvent(slot->name, {this, [this, &tapped = *slot] {
                                        if (tapped._vo)
                                            touchSlot(tapped);
                                    }});
    }
}

void EmblemPage::listen(Listening& on) {
    on.notification(ItemEvent::ITEM_CHANGE, {this, &EmblemPage::onBagChange});
    on.notification(YLCommonEvent::MERC_INFO_CHANGE, {this, &EmblemPage::updateAll});
}

void EmblemPage::onActive() {
    ContentView::onActive();
    updateAll();
}

void EmblemPage::updateAll() {
    heroRow->showCandidates();
    update();
}

const MercBaseInfo* EmblemPage::hero() const {
    return YLSelectManager::getInstance().getSelectMerc(select_mode);
}

ItemManager::Slots EmblemPage::wornEmblems() const {
    const MercBaseInfo* wearer = hero();
    // No hero, or one with the id 0, counts as wearing nothing, so callers needn't check.
    return wearer && wearer->mercId != 0 ? ItemManager::getInstance().get_role_emblems(wearer->mercId)
                                         : ItemManager::Slots{};
}

ItemList EmblemPage::slotItems() const {
    ItemManager::Slots worn = wornEmblems();
    // Slots are numbered from 1, the list from 0.
    return {worn[1], worn[2], worn[3]};
}

void EmblemPage::fillSlots() {
    const ItemList items = slotItems();
    // An empty slot is passed on as null and not skipped, or it would keep the emblem of the hero
    // shown before.
    for (int index = 0; index < slotCount; ++index)
        slots[index]->setInfo(items[index]);
}

// All three icons are set each time, so the one of the previous kind goes. Kinds 3 and 4 share
// one.
void EmblemPage::showKindIcon(int kind, const std::string& suffix) {
    setShown("_N_atk_icon" + suffix, kind == 1);
    setShown("_N_def_icon" + suffix, kind == 2);
    setShown("_N_hp_icon" + suffix, kind == 3 || kind == 4);
}
