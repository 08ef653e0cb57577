// A row of heroes that scrolls sideways, five in view. It takes the place of its placeholder.
// Its screen holds it.
#pragma once

#include "heroes/cards/EquipMer.h"
#include "ui/lists/SimpleList.h"

class EquipMerList : public SimpleList<MercBaseInfo, EquipMer> {
public:
    explicit EquipMerList(Ref<DisplayObject> placeholder = nullptr, int mode = YLSelectInstance::MERC_SELECT_EQUIP);

    void setHeroes(const std::vector<MercBaseInfo>& heroes); // those that stay keep their cells; all are drawn again
    Ref<EquipMer> cellOf(int mercId);                        // null while it has none

    // For a screen that shows one hero at a time. A tap makes a hero the only choice of the row's mode.
    void onChoice(const Handler<>& chosen);
    void showCandidates(); // and chooses the first, unless the chosen one is still owned

    int selection; // the mode of the cells still to come

protected:
    EquipMerList(Ref<DisplayObject> placeholder, int mode, const GridArgs& grid);

    Ref<EquipMer> fillCell(const MercBaseInfo& hero) override { return make<EquipMer>(hero, selection); }
    void updateCell(EquipMer& cell, const MercBaseInfo& hero) override { cell.setInfo(hero); }
};
