// The slots of the timetable, from the server's last list.
#pragma once

#include "ui/mvc/ForRole.h"
#include "ui/mvc/MGManager.h"
#include "welfare/activities/timetableRules.h"

class DailyActivityManager : public Model<DailyActivityManager> {
public:
    static constexpr std::string_view EVENT_DAILY_LIST_CHANGE = "event_daily_list_change"; // sent on the model

    const std::vector<DailyItemVo>& itemVoArr() const { return slots; }
    void setSlots(const SCMD4211& record, timetableRules::Day day);

private:
    ForRole<std::vector<DailyItemVo>> slots;
};
