// The two cells of the combo catalogue. Each shows a row of the combo table.
#pragma once

#include "ui/lists/ItemCell.h"

struct VillageBuildComboVo;

class ComboCell : public ItemCell<const VillageBuildComboVo*> {
protected:
    using ItemCell::ItemCell;
    void onInitView() override;
};

// A combo, by any of its rows, with the bonus that the player has of it.
class VillageComboBItem : public ComboCell {
public:
    static constexpr std::string_view LAYOUT = "village/village_combo_listbig.ui";

    VillageComboBItem() : ComboCell(LAYOUT) {}

private:
    void showItem(const VillageBuildComboVo* const& row) override;
};

// One level of a combo, marked while a pair of buildings stands exactly at it.
class VillageComboSItem : public ComboCell {
public:
    static constexpr std::string_view LAYOUT = "village/village_combo_listsmall.ui";

    VillageComboSItem() : ComboCell(LAYOUT) {}

private:
    void showItem(const VillageBuildComboVo* const& row) override;
};
