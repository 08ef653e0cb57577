// One place of any ranking, 595 x 106.
#pragma once

#include "summon/race/rankRules.h"
#include "ui/lists/ItemCell.h"

// What a cell needs besides the ranking's line: the caption of the score, which differs between
// rankings, and whether this is the player's own line.
struct RankRow {
    RankLine line;
    std::string scoreCaption;
    // It chooses the golden style and the cell's name.
    bool isOwn = false;
};

class YLCallRankItem : public ItemCell<RankRow> {
public:
    static constexpr std::string_view LAYOUT = "yingling/zhaohuan/paihang_item.ui";

    YLCallRankItem() : ItemCell(LAYOUT) {}

private:
    void onInitView() override;
    void showItem(const RankRow& row) override;
};
