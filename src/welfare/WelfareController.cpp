/*
 * Turns three server messages into changes of the activity registry in WelfareManager. The full
 * list replaces what was held, while the other two messages add or remove a single activity. Each
 * handler announces after its change, so that a listener reading the registry at once finds the
 * new state.
 */
#include "welfare/WelfareController.h"

#include "core/notify/GameDispatcher.h"
#include "net/CustomSocket.h"
#include "net/records/welfare.h"
#include "welfare/WelfareManager.h"

namespace {

void add(const SCMD42Activity& activity) {
    WelfareManager::getInstance().addHDNotice(activity.a_id.value, activity.b_endTime, activity.e_prepareTime,
                                              activity.c_isShow.value == 1, activity.d_isShowTips.value == 1);
}

void announce() {
    GameDispatcher::sendNotify(WelfareManager::WELFARE_GG_CHANGE);
}

void onAllActivities(const SCMD4200& record) {
    // Without this, an activity that is absent from the new list would stay.
    WelfareManager::getInstance().removeAllHDNotic();
    for (const SCMD42Activity& activity : record.a_activities)
        add(activity);
    announce();
}

void onActivity(const SCMD42Activity& record) {
    add(record);
    announce();
}

void onActivityRemoved(const SCMD4202& record) {
    WelfareManager::getInstance().removeHDNotice(record.a_id.value);
    announce();
}

} // namespace

WelfareController::WelfareController() {
    _Socket.addCmdListener(4200, &onAllActivities);
    _Socket.addCmdListener(4201, &onActivity);
    _Socket.addCmdListener(4202, &onActivityRemoved);
}
