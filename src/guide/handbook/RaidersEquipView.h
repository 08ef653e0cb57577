// The equipment advice: the pieces worth having, filtered by kind and by level.
// RaidersCtrl holds it; its filters last while it lies in the pool.
#pragma once

#include "guide/handbook/RaidersEquipItem.h"
#include "items/cards/GearFilters.h"
#include "pages/ContentView.h"
#include "ui/virtual/QVList.h"

using RaidersEquipList = QVList<const ItemCfg*, RaidersEquipItem>;

class RaidersEquipView : public ContentView {
public:
    void onActive() override;
    void onDeactive() override;

protected:
    void init() override;
    void onInitView() override;
    void listen(Listening& on) override;

private:
    void updateList();

    GearFilters filters;
    Ref<RaidersEquipList> list;
};
