// One row of a level award, a charge award or an upgrade target, 582 x 115, with its claim button.
// It changes only when it is given a row again, never by the tap itself.
#pragma once

#include "items/cards/CardFrame.h"
#include "ui/lists/ItemCell.h"

struct WelfareAwardVo;
struct WelfareCfg;

struct AwardRow {
    static AwardRow of(const WelfareAwardVo& award);
    static AwardRow of(const WelfareCfg& target);

    int id = 0;
    bool isTarget = false;
    int state = 0; // an `AwardState`
    std::string name, condition, remark;
    std::string picture{};
    int grade = CardFrame::plainGrade;
    int count = 0;
    int heroId = 0; // whose details a tap on the picture opens
};

class JLCellRender : public ItemCell<AwardRow> {
public:
    static constexpr std::string_view LAYOUT = "welfare/welfare_jl_list.ui";
    static constexpr int rowWidth = 582, rowHeight = 115;

    JLCellRender() : ItemCell(LAYOUT) {}

private:
    void onInitView() override;
    void showItem(const AwardRow& row) override;
    void showState(const AwardRow& row);
    void claim() const;
    void showHero() const;

    CardFrame card;
};
