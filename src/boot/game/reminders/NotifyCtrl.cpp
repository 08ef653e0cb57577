/*
 * Hands each due row to the device in two ways: as a dialog, at most once for a given day, and as
 * a notification that repeats daily, at every call.
 */
#include "boot/game/reminders/NotifyCtrl.h"

#include "boot/game/reminders/NotifyDataMgr.h"
#include "boot/game/reminders/NotifyExtension.h"
#include "boot/game/reminders/reminderTimes.h"
#include "core/config/ConfigManager.h"
#include "engine/loop/EventLoop.h"

void NotifyCtrl::setBackNotify() {
    NotifyExtension& device = NotifyExtension::getInstance();
    const Seconds now = EventLoop::getInstance().wallTime() / 1000;
    for (const NotifyData& row : NotifyDataMgr::getInstance().Notifys()) {
        const Seconds time = reminderTimes::nextOccurrence({row.hour, row.minute}, now);
        // A row without an entry gets one with time 0, whose day no coming occurrence shares, so
        // its first dialog goes out.
        if (Seconds& last = lastDialogTimes[row.id]; !reminderTimes::onSameDay(last, time)) {
            device.notifyByDialog(row.notifyContent, time);
            // Noted only after the device took the dialog; if that call throws, the next one tries
            // again.
            last = time;
        }
        device.notify({.text = row.notifyContent,
                       .time = time,
                       .title = ConfigManager::APP_DISP_NAME,
                       .id = row.id,
                       .recurrence = NotifyExtension::RECURRENCE_DAY});
    }
}
