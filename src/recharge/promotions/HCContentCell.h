// One thing that a promotion's gift holds. A tap on its picture opens its details.
#pragma once

#include "net/records/items.h"
#include "ui/lists/ItemCell.h"

class HCContentCell : public ItemCell<SCMD1299Info> {
public:
    HCContentCell() : ItemCell("purchase/purchase_good_sum_1.ui") {}

private:
    void onInitView() override;
    void showItem(const SCMD1299Info& entry) override;
    void openDetails() const;
};
