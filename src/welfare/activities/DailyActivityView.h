// The timetable: the server's date, and today's activities slot by slot. `DailyActivityCtl` holds it.
#pragma once

#include "pages/ContentView.h"
#include "ui/virtual/QVList.h"
#include "welfare/activities/DailyActivityItem.h"

class DailyActivityView : public ContentView {
public:
    void onActive() override { showSlots(); }

private:
    using DailyActivityList = QVList<DailyItemVo, DailyActivityItem>;

    void init() override;
    void onInitView() override;
    void listen(Listening& on) override;
    void askServer() override;
    void onSlots();
    void onActivitiesChanged();
    void showSlots();

    Ref<DailyActivityList> list;
};
