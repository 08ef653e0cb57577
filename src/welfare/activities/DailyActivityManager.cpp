/*
 * Turns the server's list into slots, then announces the change.
 */
#include "welfare/activities/DailyActivityManager.h"

void DailyActivityManager::setSlots(const SCMD4211& record, timetableRules::Day day) {
    slots = timetableRules::slotsOf(record.a_infoList, day);
    dispatchEventWith(EVENT_DAILY_LIST_CHANGE);
}
