// A paid kind of summon, with its price.
#pragma once

#include "summon/draw/SummonCell.h"

class ZhaoHuanItem : public SummonCell {
public:
    static constexpr std::string_view LAYOUT = "yingling/zhaohuan/call_item.ui";

    ZhaoHuanItem() : SummonCell(LAYOUT) {}

private:
    void showItem(const MercZhaoHuanCfgVo* const& kind) override;
    void showPrice(const MercZhaoHuanCfgVo& kind);
};
