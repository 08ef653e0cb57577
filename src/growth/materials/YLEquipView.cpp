/*
 * Fills the equipment screen with the pieces in the order of `materialRules`, or shows the
 * "nothing" sign when there are none.
 */
#include "growth/materials/YLEquipView.h"

#include "growth/materials/materialRules.h"
#include "items/bag/ItemManager.h"

void YLEquipView::onInitView() {
    list = make<YLEquipList>(WIDE_ROWS);
    replaceElement(list, q("_list"));
}

void YLEquipView::fill() {
    const ItemList pieces = materialRules::bestEquipmentFirst(ItemManager::getInstance().get_equipments_2());
    setShown("nothing", pieces.empty());
    list->setItems(pieces, &ItemBase::world_id);
}
