// One achievement: its goal, its progress and its reward.
#pragma once

#include "social/achievements/achievementRules.h"
#include "ui/lists/ItemCell.h"

class ChengJiuCellRender : public ItemCell<AchievementRow> {
public:
    static constexpr std::string_view LAYOUT = "chengjiu/huadong.ui";

    ChengJiuCellRender() : ItemCell(LAYOUT) {}

private:
    void onInitView() override;
    void showItem(const AchievementRow& row) override;

    double fullBar = 0;
};
