// A fragment's row on the fragment screen: the hero that it makes, how many there are, and the button that composes.
#pragma once

#include "items/materials/MercStuff1Vo.h"
#include "ui/lists/ItemCell.h"

class YLChipItem : public ItemCell<const MercStuff1Vo*> {
public:
    static constexpr std::string_view LAYOUT = "yingling/yingling_chip.ui";

    YLChipItem() : ItemCell(LAYOUT) {}

private:
    void onInitView() override;
    void showItem(const MercStuff1Vo* const& row) override;
};
