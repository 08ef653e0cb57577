// A piece's row on the equipment screen. It takes no tap.
#pragma once

#include "items/bag/ItemBase.h"
#include "ui/lists/ItemCell.h"

struct ItemCfg;

class YLEquipItem : public ItemCell<ItemRef> {
public:
    static constexpr std::string_view LAYOUT = "yingling/yingling_equip.ui";

    YLEquipItem() : ItemCell(LAYOUT) {}

private:
    void onInitView() override;
    void showItem(const ItemRef& item) override;
    void showCareers(int group);
    void showMainValue(const ItemCfg& row);
};
