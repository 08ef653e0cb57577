// The sign-in's page: the calendar of 30 days, and the selected day's reward with the button that claims it.
// `DailyAwardCtr` holds it; the selection lasts as long as the page does.
#pragma once

#include "pages/ContentView.h"
#include "ui/lists/SimpleList.h"
#include "welfare/signIn/DAItem.h"

class NewDAView : public ContentView {
public:
    void onActive() override;

protected:
    void init() override;
    void onInitView() override;
    void listen(Listening& on) override;

private:
    using DAList = SimpleList<DWItemVo, DAItem>;

    void askForState();
    void refresh();
    void turnToToday();
    void setCurrent(int day);

    Ref<DAList> calendar;
    std::vector<Ref<DAItem>> details;
    int current = 0; // none before the first state
};
