// One day in the daily award window: its three parts with their names, and whether it is claimed.
#pragma once

#include "ui/lists/ItemCell.h"
#include "welfare/signIn/LoginAwardVo.h"

class DailyawardItemView : public ItemCell<DWItemVo> {
public:
    static constexpr std::string_view LAYOUT = "dailyaward/dailyawardItem.ui";

    DailyawardItemView() : ItemCell(LAYOUT) {}

private:
    void onInitView() override;
    void showItem(const DWItemVo& day) override;
    void showPart(int position, const DayPart* part);
    void openHero(int position) const;
};
