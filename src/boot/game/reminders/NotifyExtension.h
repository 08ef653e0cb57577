// The game's way to the system's scheduled notifications. One for the run; where the system has none, every call
// does nothing, so that a desktop starts all the same.
#pragma once

#include "engine/system/NotificationScheduler.h"

class NotifyExtension : public Owner {
public:
    using Notification = NotificationScheduler::Notification;
    using Recurrence = NotificationScheduler::Recurrence;

    static constexpr Recurrence RECURRENCE_NONE = Recurrence::none, RECURRENCE_DAY = Recurrence::day,
                                RECURRENCE_WEEK = Recurrence::week, RECURRENCE_MONTH = Recurrence::month,
                                RECURRENCE_YEAR = Recurrence::year;

    static NotifyExtension& getInstance();

    // Both throw when the system refuses.
    void notify(const Notification& notification);
    void notifyByDialog(std::string_view text, Seconds time);

    void startService() { setService(true); }
    void stopService() { setService(false); }

    Signal<std::string_view, std::string_view> status; // the system's code and its level

private:
    NotifyExtension();

    void setService(bool running);

    Ref<NotificationScheduler> scheduler;
};
