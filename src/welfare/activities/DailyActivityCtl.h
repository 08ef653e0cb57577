// The timetable's link to the server. It shows the page, and asks for the day's intervals at every opening.
// The start-up makes it; it lasts for the run.
#pragma once

#include "pages/PageSlot.h"
#include "ui/mvc/MGController.h"
#include "welfare/activities/timetableRules.h"

class DailyActivityView;

class DailyActivityCtl : public Controller<DailyActivityCtl> {
public:
    DailyActivityCtl();

    void reqActivityList(bool isOnlyReqOneTime = true); // once a day, by the server's clock; or in any case

private:
    void onIntervals(const SCMD4211& record) const;

    PageSlot<DailyActivityView> page;
    timetableRules::Day day; // of the last request
};
