// One of a new hero's combos: its name, and who else it takes.
#pragma once

#include "summon/comboLineRules.h"
#include "ui/lists/ItemCell.h"

class ColorTxt;

class YingLingCombo : public ItemCell<ComboLine> {
public:
    static constexpr std::string_view LAYOUT = "yingLingShare/yl_shareitem.ui";

    YingLingCombo() : ItemCell(LAYOUT) {}

private:
    void onInitView() override;
    void showItem(const ComboLine& combo) override;

    Ref<ColorTxt> title, line;
};
