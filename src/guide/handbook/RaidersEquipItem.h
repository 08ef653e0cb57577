// A piece's row in the equipment advice. It takes no tap.
#pragma once

#include "items/cards/gearRow.h"
#include "ui/lists/ItemCell.h"

class RaidersEquipItem : public ItemCell<const ItemCfg*> {
public:
    RaidersEquipItem() : ItemCell(gearRow::LAYOUT) {}

private:
    void onInitView() override;
    void showItem(const ItemCfg* const& piece) override;
};
