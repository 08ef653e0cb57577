// The compose page: the pieces that can be made from materials, filtered by slot and by level.
// EquipComposeCtrl holds it.
#pragma once

#include "items/cards/GearListPage.h"
#include "items/compose/EquipComposeItem.h"

class EquipComposeView : public GearListPage {
public:
    EquipComposeView() : GearListPage(EquipComposeItem::layoutFile) {}

private:
    void onInitView() override;
    void updateList() override;

    Ref<EquipComposeList> list;
};
