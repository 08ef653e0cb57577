// One champion's slot in the list: its holder, where it opens and what it pays. Its name is "slot" and the id.
// Its list holds it.
#pragma once

#include "towers/emblem/HZCopyVo.h"
#include "ui/lists/ItemCell.h"

class LeiZhuRewardCell : public ItemCell<HZLeiZhuVo> {
public:
    static constexpr std::string_view LAYOUT = "copy/item_leizhuReward.ui";

    LeiZhuRewardCell() : ItemCell(LAYOUT) {}

private:
    void showItem(const HZLeiZhuVo& row) override;
    void showPrize(const std::string& number, HZLeiZhuVo::Prize prize);
};
