// One hero of the hero ranking, with its owner. A tap on its head opens its details.
#pragma once

#include "net/records/ranks.h"
#include "ui/lists/ItemCell.h"

class RankYLItem : public ItemCell<SCMD1304Node> {
public:
    static constexpr std::string_view LAYOUT = "yingling/yingling_rank.ui";

    RankYLItem() : ItemCell(LAYOUT) {}

private:
    void onInitView() override;
    void showItem(const SCMD1304Node& hero) override;
};
