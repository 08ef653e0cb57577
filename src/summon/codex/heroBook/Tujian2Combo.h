// A team combo of the hero that the hero book shows: who must stand beside him, and for what bonus.
#pragma once

#include "core/color/colorMarkup.h"
#include "ui/lists/ItemCell.h"

class ColorTxt;

class Tujian2Combo : public ItemCell<std::vector<TextSegment>> {
public:
    static constexpr std::string_view LAYOUT = "tujian/tujian2_combo.ui";

    Tujian2Combo() : ItemCell(LAYOUT) {}

private:
    void onInitView() override;
    void showItem(const std::vector<TextSegment>& pieces) override;

    Ref<ColorTxt> line;
};
