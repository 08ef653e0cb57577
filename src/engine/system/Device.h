// What the client is told about the system that it runs on. A desktop can pose as a phone through
// CORVALLIN_SYSTEM (android, ios, windows, other) and CORVALLIN_SCREEN (1080x1920); a test sets the fields.
#pragma once

#include <memory>
#include <string>

class NotificationScheduler;
class NotificationTray;

struct ScreenSize {
    int width = 0, height = 0;

    // Scaled down, never up, until it fits, keeping its shape.
    ScreenSize fittedInto(ScreenSize room) const;

    bool operator==(const ScreenSize&) const = default;
};

// What a phone tells about itself. A desktop leaves it empty.
struct DeviceInfo {
    std::string systemVersion, brand, model, displayMetrics, networkOperator, deviceId, networkType;
};

struct Device {
    static Device& getInstance();
    static Device fromEnvironment();

    bool isPhone() const;

    std::string description; // holds "Windows" on a desktop, "Linux" on Android, "iPhone" on iOS
    ScreenSize screen;       // upright; the window asks for this size and then writes here the one that it got
    DeviceInfo info;

    // Null where the system has none.
    std::shared_ptr<NotificationScheduler> scheduler;
    std::shared_ptr<NotificationTray> tray;
};
