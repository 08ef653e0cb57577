// One hero or item that a summon has brought.
#pragma once

#include "items/cards/CardFrame.h"
#include "summon/draw/resultRules.h"
#include "ui/lists/ItemCell.h"

class YLZhaoHuanResultItem : public ItemCell<Summoned> {
public:
    static constexpr std::string_view LAYOUT = "yingling/zhaohuan/callresult_item.ui";

    YLZhaoHuanResultItem() : ItemCell(LAYOUT) {}

private:
    void onInitView() override;
    void showItem(const Summoned& cell) override;

    CardFrame portrait;
};
