// A free kind of summon: how many are left, and when the next is due. Until then it takes no touch.
#pragma once

#include "summon/draw/SummonCell.h"

class ZhaoHuanFreeItem : public SummonCell {
public:
    static constexpr std::string_view LAYOUT = "yingling/zhaohuan/call_item2.ui";

    ZhaoHuanFreeItem() : SummonCell(LAYOUT) {}

private:
    void onInitView() override;
    void showItem(const MercZhaoHuanCfgVo* const& kind) override;
    void showTime(const MercZhaoHuanCfgVo& kind);
};
