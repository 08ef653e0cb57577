// A material on the materials screen. A tap on its picture tells more about it.
#pragma once

#include "items/materials/MercStuff2Vo.h"
#include "ui/lists/ItemCell.h"

class YLStuffItem : public ItemCell<const MercStuff2Vo*> {
public:
    static constexpr std::string_view LAYOUT = "yingling/yingling_stuff.ui";

    YLStuffItem() : ItemCell(LAYOUT) {}

private:
    void onInitView() override;
    void showItem(const MercStuff2Vo* const& row) override;
};
