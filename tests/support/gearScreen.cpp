/*
 * Finds controls of the equipment screen among the children of MainContent by the data they hold,
 * not by their position. The lookups of heroes, items and slots share findCell, which takes the
 * first visible match and throws when there is none; the home button is sought in the lists of
 * buttons and may be null.
 */
#include "support/gearScreen.h"

#include "heroes/cards/EquipMer.h"
#include "home/mainpage/buttons/MainBtn.h"
#include "home/mainpage/buttons/MainBtnList.h"
#include "items/cards/EquipItem.h"
#include "pages/MainContent.h"

namespace {

// An object shows only if all its ancestors do. The recursion ends above the root, where null
// counts as visible.
bool isVisible(const DisplayObject* object) {
    return !object || (object->visible() && isVisible(object->parent()));
}

template <class Cell, class Matches>
Ref<Cell> findCell(Matches matches, const std::string& what) {
    for (const Ref<Cell>& cell : MainContent::getInstance().getClassChildren<Cell>())
        if (isVisible(cell.get()) && matches(*cell))
            return cell;
    throw std::runtime_error("the equipment screen has no " + what);
}

} // namespace

Ref<DisplayObject> gearScreen::homeButton() {
    for (const auto& list : MainContent::getInstance().getClassChildren<MainBtnList>())
        for (int index = 0; index < list->cellCount(); ++index)
            if (list->data().getItemAt(index)->texture == "mainpage_icon_zb" && list->getCellAt(index)->skin())
                return list->getCellAt(index);
    return nullptr;
}

Ref<DisplayObject> gearScreen::hero(int mercId) {
    // A cell may hold no data, so that is checked before the id is read.
    return findCell<EquipMer>([&](const EquipMer& each) { return each._vo && each._vo->mercId == mercId; },
                              "hero " + std::to_string(mercId));
}

Ref<EquipItem> gearScreen::cell(int worldId) {
    return findCell<EquipItem>([&](const EquipItem& each) { return each._vo && each._vo->world_id == worldId; },
                               "item " + std::to_string(worldId));
}

Ref<EquipItem> gearScreen::slot(int number) {
    // Asks for the number alone and not for an item, so an empty slot is found too.
    return findCell<EquipItem>([&](const EquipItem& each) { return each._isEquip == number; },
                               "slot " + std::to_string(number));
}
