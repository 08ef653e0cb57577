// One hero template in the choice of a dungeon's crew, ticked while it is in the chosen dungeon.
#pragma once

#include "ui/lists/ItemCell.h"

struct MercInitCfgVo;

class VillageDunChooseItem : public ItemCell<const MercInitCfgVo*> {
public:
    static constexpr std::string_view LAYOUT = "village/village_choose_yl_list.ui";

    VillageDunChooseItem() : ItemCell(LAYOUT) {}

private:
    void showItem(const MercInitCfgVo* const& hero) override;
};
