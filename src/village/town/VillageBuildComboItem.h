// A cell of the strip of active combos below the town grid. Its item is a place in the model's list of them.
#pragma once

#include "ui/lists/ItemCell.h"

class VillageBuildComboItem : public ItemCell<int> {
public:
    static constexpr std::string_view LAYOUT = "village/village_build_combo_item.ui";

    VillageBuildComboItem() : ItemCell(LAYOUT) {}

private:
    void onInitView() override;
    void showItem(const int& index) override;
};
