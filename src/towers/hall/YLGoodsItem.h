// One prize of a difficulty, with its count and name. A tap opens the item's details.
#pragma once

#include "net/records/heroHall.h"
#include "ui/lists/ItemCell.h"

class YLGoodsItem : public ItemCell<SCMD4901GoodsInfo> {
public:
    static constexpr int cellWidth = 168, cellHeight = 110;

    YLGoodsItem() : ItemCell("ylhouse/ylhouse_prize_list.ui") {}

private:
    void onInitView() override;
    void showItem(const SCMD4901GoodsInfo& prize) override;
};
