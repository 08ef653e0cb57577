// The equipment advice: the pieces worth having, filtered by kind and by level. RaidersCtrl holds it.
#pragma once

#include "guide/handbook/RaidersEquipItem.h"
#include "items/cards/GearListPage.h"
#include "ui/virtual/QVList.h"

using RaidersEquipList = QVList<const ItemCfg*, RaidersEquipItem>;

class RaidersEquipView : public GearListPage {
public:
    RaidersEquipView() : GearListPage(gearRow::LAYOUT) {}

private:
    void onInitView() override;
    void updateList() override;

    Ref<RaidersEquipList> list;
};
