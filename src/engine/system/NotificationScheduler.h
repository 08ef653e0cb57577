// The system's way to remind the player while the client is away. A phone's port puts one into `Device`;
// a desktop has none. Its operations throw when the system refuses.
#pragma once

#include "engine/base/Signal.h"
#include "engine/loop/Clock.h"

#include <string>

class NotificationScheduler {
public:
    enum class Recurrence { none, day, week, month, year };

    struct Notification {
        std::string text;
        Seconds time = 0; // since 1 January 1970
        std::string title;
        int id = 0; // it replaces an earlier one with this id
        Recurrence recurrence = Recurrence::none;
    };

    virtual ~NotificationScheduler() = default;

    virtual void notify(const Notification& notification) = 0;
    virtual void setService(bool running) = 0; // the service that delivers them

    // Through the system's dialogs, apart from the service. It has no id, so it cannot be replaced.
    virtual void notifyByDialog(std::string_view text, Seconds time) = 0;

    Signal<std::string_view, std::string_view> status; // a code and its level
};
