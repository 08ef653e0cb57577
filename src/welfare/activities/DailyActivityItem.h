// One slot of the timetable: marked while it runs and grey when it is over, as of the moment it is drawn.
#pragma once

#include "ui/lists/ItemCell.h"
#include "welfare/activities/timetableRules.h"

class DailyActivityItem : public ItemCell<DailyItemVo> {
public:
    DailyActivityItem() : ItemCell("dailyActivity/item_daily.ui") {}

private:
    void showItem(const DailyItemVo& slot) override;
};
