/*
 * Shows the stored slots at once and replaces them when the answer comes. Opening asks the server
 * in any case, while a change among the activities asks only if the day has turned since the last
 * request. The answer reaches the page through the model's event, not directly.
 */
#include "welfare/activities/DailyActivityView.h"

#include "core/time/TimeMgr.h"
#include "welfare/WelfareEvent.h"
#include "welfare/activities/DailyActivityCtl.h"
#include "welfare/activities/DailyActivityManager.h"

void DailyActivityView::init() {
    ContentView::init();
    setBtnStyle(ContentBtnType::BTN_RETURN);
    setUiRPath("dailyActivity/dailyactivity.ui");
}

void DailyActivityView::onInitView() {
    list = make<DailyActivityList>(QVLayout{.ItemWidth = 588, .ItemHeight = 80, .PageSize = 6, .RowSpace = 0});
    replaceElement(list, q("_dailylist"));
}

void DailyActivityView::listen(Listening& on) {
    on.event(DailyActivityManager::getInstance(), DailyActivityManager::EVENT_DAILY_LIST_CHANGE,
             {this, &DailyActivityView::onSlots});
    on.notification(WelfareEvent::WELFARE_GG_CHANGE, {this, &DailyActivityView::onActivitiesChanged});
}

void DailyActivityView::askServer() {
    // Whether the day is empty is known only once the answer is in, so the note stays hidden until
    // `onSlots` decides.
    hide("nothing");
    DailyActivityCtl::getInstance().reqActivityList(false);
}

void DailyActivityView::onSlots() {
    showSlots();
    setShown("nothing", DailyActivityManager::getInstance().itemVoArr().empty());
}

void DailyActivityView::onActivitiesChanged() {
    showSlots();
    DailyActivityCtl::getInstance().reqActivityList();
}

void DailyActivityView::showSlots() {
    setText("_N_label_time", timetableRules::dateText(TimeMgr::getInstance().serverTimeSec()));
    list->setItems(DailyActivityManager::getInstance().itemVoArr());
}
