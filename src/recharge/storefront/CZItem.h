// One recharge tier in the storefront's list. A tap beside its button shows the bonus item's contents.
#pragma once

#include "ui/lists/ItemCell.h"
#include "welfare/centre/WelfareChargeVo.h"

class CZItem : public ItemCell<WelfareChargeVo> {
public:
    static constexpr std::string_view LAYOUT = "welfare/welfare_cz_list.ui";
    static int rowHeight(); // it depends on the channel

    CZItem() : ItemCell(LAYOUT) {}

private:
    void onInitView() override;
    void showItem(const WelfareChargeVo& tier) override;
    void showInfo() const;

    int bonusItem = 0;
};
