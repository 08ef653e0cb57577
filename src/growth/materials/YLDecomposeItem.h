// A hero's row on the decompose screen. A tap on its portrait opens the hero's details.
#pragma once

#include "heroes/roster/MercBaseInfo.h"
#include "ui/lists/ItemCell.h"

class YLDecomposeItem : public ItemCell<MercBaseInfo> {
public:
    static constexpr std::string_view LAYOUT = "yingling/yingling_decompose.ui";

    YLDecomposeItem() : ItemCell(LAYOUT) {}

    bool isPortraitTouched(const TouchEvent& event) const;

private:
    void onInitView() override;
    void showItem(const MercBaseInfo& hero) override;
};
