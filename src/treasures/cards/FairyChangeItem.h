// An offer of the points shop, 595 x 124: the goods, how many of them, their price and the button that buys them.
// Its list holds it; the count is kept by `FairyMgr`.
#pragma once

#include "items/bag/itemRows.h"
#include "treasures/cards/FairyCfgItem.h"
#include "treasures/cards/Stepper.h"
#include "ui/lists/ItemCell.h"

class FairyChangeItem : public ItemCell<ItemChangeVo> {
public:
    static constexpr std::string_view LAYOUT = "fairy/fairy_change_item.ui";

    FairyChangeItem() : ItemCell(LAYOUT) {}

private:
    void onInitView() override;
    void showItem(const ItemChangeVo& offer) override;
    bool changeCount(int by);
    void exchange();
    void previewGoods() const;

    Ref<FairyCfgItem> goods;
    Stepper stepper;
};
