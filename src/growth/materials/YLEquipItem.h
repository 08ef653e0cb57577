// A piece's row on the equipment screen. It takes no tap.
#pragma once

#include "items/bag/ItemBase.h"
#include "items/cards/gearRow.h"
#include "ui/lists/ItemCell.h"

class YLEquipItem : public ItemCell<ItemRef> {
public:
    static constexpr std::string_view LAYOUT = gearRow::LAYOUT;

    YLEquipItem() : ItemCell(LAYOUT) {}

private:
    void onInitView() override;
    void showItem(const ItemRef& item) override;
};
