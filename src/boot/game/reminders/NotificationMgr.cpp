/*
 * Wraps the device's notification tray, which may be absent; the methods then do nothing. When the
 * tray reports `hasSend`, its service is stopped from the status callback.
 */
#include "boot/game/reminders/NotificationMgr.h"

#include "engine/base/singleton.h"
#include "engine/system/Device.h"
#include "engine/system/NotificationTray.h"

NotificationMgr& NotificationMgr::getInstance() {
    static auto& instance = forever(new NotificationMgr);
    return instance;
}

NotificationMgr::NotificationMgr() : tray(Device::getInstance().tray) {
    // A tray missing now stays missing for the run, as the pointer is set only here.
    if (!tray)
        return;
    constexpr std::string_view style = "1";
    tray->initialise(style);
    tray->status.add({this, &NotificationMgr::onStatus});
}

void NotificationMgr::clearNotification() {
    if (tray)
        tray->clear();
}

void NotificationMgr::stopService() {
    if (tray)
        tray->stopService();
}

void NotificationMgr::onStatus(std::string_view code) {
    if (code == "hasSend")
        stopService();
}
