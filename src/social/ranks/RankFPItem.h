// One player of the fight-point ranking. A tap opens his line-up.
#pragma once

#include "net/records/ranks.h"
#include "ui/lists/ItemCell.h"

class RankFPItem : public ItemCell<SCMD1305Node> {
public:
    static constexpr std::string_view LAYOUT = "yingling/yingling_fp_rank.ui";

    RankFPItem() : ItemCell(LAYOUT) {}

private:
    void onInitView() override;
    void showItem(const SCMD1305Node& player) override;
};
