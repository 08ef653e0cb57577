/*
 * Ties a hero list and a row of fairy slots into a page that supplies the placeholders and the
 * callbacks. attach has to run before the other methods, as they use the list it makes. The chosen
 * hero decides what the slots show, so showHeroes comes before showSlots.
 */
#include "treasures/fairies/WornFairies.h"

#include "heroes/cards/EmblemMerList.h"
#include "treasures/cards/FairyItem.h"
#include "treasures/fairies/fairyRules.h"
#include "ui/view/TouchEventCheck.h"

void WornFairies::attach(BaseView& page, const Setup& setup) {
    heroes = make<EmblemMerList>(page.q("_N_listhead"), setup.pickerMode);
    heroes->onChoice(setup.heroChosen);
    for (std::size_t number = 1; number <= fairyRules::slotCount; ++number) {
        const auto slot = slots.emplace_back(make<FairyItem>(nullptr, setup.slotMode));
        BaseView::replaceElement(slot, page.q("item_" + std::to_string(number)));
        slot->name = "slot" + std::to_string(number);
        // The callback is copied, since setup belongs to the caller; the slot may be held by
        // reference, because slots keeps it. Empty slots are passed over, so receivers can use _vo
        // unchecked.
        slot->addTouchListener({this, [tapped = setup.slotTapped, &cell = *slot](TouchEvent& event) {
                                    if (cell._vo && TouchEventCheck::isRelease(event))
                                        tapped(cell);
                                }});
    }
}

void WornFairies::showHeroes() {
    heroes->showCandidates();
}

void WornFairies::showSlots() {
    const ItemList worn = fairyRules::wornBy(heroId());
    for (std::size_t index = 0; index < slots.size(); ++index)
        slots[index]->setInfo(index < worn.size() ? worn[index] : nullptr);
}

int WornFairies::heroId() const {
    const MercBaseInfo* hero = YLSelectManager::getInstance().getSelectMerc(heroes->selection);
    // 0 stands for no hero, and callers test for it.
    return hero ? hero->mercId : 0;
}
