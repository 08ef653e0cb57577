// Clears the client's notifications from the status bar. One for the run; it does nothing on a system that has
// no such bar.
#pragma once

#include "engine/base/Owner.h"

#include <string_view>

class NotificationTray;

class NotificationMgr : public Owner {
public:
    static NotificationMgr& getInstance();

    void clearNotification();
    void stopService();

private:
    NotificationMgr();

    void onStatus(std::string_view code);

    Ref<NotificationTray> tray;
};
