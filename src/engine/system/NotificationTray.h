// The client's notifications in the status bar. The Android port puts one into `Device`;
// other systems have none.
#pragma once

#include "engine/base/Signal.h"

#include <string_view>

class NotificationTray {
public:
    virtual ~NotificationTray() = default;

    virtual void initialise(std::string_view style) = 0;
    virtual void clear() = 0;
    virtual void stopService() = 0;

    Signal<std::string_view> status; // a code
};
