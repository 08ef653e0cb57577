/*
 * Remembers the day it last asked about and hands that same day on with the answer, so the slots
 * are cut to the day of the request.
 */
#include "welfare/activities/DailyActivityCtl.h"

#include "core/display/PopKey.h"
#include "core/time/TimeMgr.h"
#include "net/CustomSocket.h"
#include "welfare/activities/DailyActivityManager.h"
#include "welfare/activities/DailyActivityView.h"

DailyActivityCtl::DailyActivityCtl() : page(PopKey::DAILY_ACTIVITY) {
    _Socket.addCmdListener(4211, {this, &DailyActivityCtl::onIntervals});
}

void DailyActivityCtl::reqActivityList(bool isOnlyReqOneTime) {
    const timetableRules::Day today = timetableRules::dayAround(TimeMgr::getInstance().serverTimeSec());
    // `day.end` is 0 before the first request, so that one goes out.
    if (isOnlyReqOneTime && today.end == day.end)
        return;
    day = today;
    send(4211);
}

void DailyActivityCtl::onIntervals(const SCMD4211& record) const {
    DailyActivityManager::getInstance().setSlots(record, day);
}
