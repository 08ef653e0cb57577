// The compose page: the pieces that can be made from materials, filtered by slot and by level.
// EquipComposeCtrl holds it; its filters last while it lies in the pool.
#pragma once

#include "items/cards/GearFilters.h"
#include "items/compose/EquipComposeItem.h"
#include "pages/ContentView.h"

class EquipComposeView : public ContentView {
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
    Ref<EquipComposeList> list;
};
