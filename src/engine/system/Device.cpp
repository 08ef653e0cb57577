/*
 * Builds the process's `Device` from the environment at its first use, and from its description
 * decides whether it is a phone. Also scales screen sizes.
 */
#include "engine/system/Device.h"

#include "engine/base/singleton.h"

#include <algorithm>
#include <cmath>
#include <cstdio>
#include <cstdlib>

namespace {

constexpr ScreenSize desktopScreen{640, 960};
constexpr ScreenSize usualPhoneScreen{1080, 1920};

std::string describedSystem() {
    const char* variable = std::getenv("CORVALLIN_SYSTEM");
    const std::string_view name = variable ? variable : "";
    // An unset or unknown name gives a desktop.
    return name == "android" ? "Linux" : name == "ios" ? "iPhone OS" : name == "other" ? "Other" : "Windows";
}

ScreenSize phoneScreen() {
    const char* variable = std::getenv("CORVALLIN_SCREEN");
    int first = 0, second = 0;
    // Five characters a number at most, so neither can overflow an int. The smaller one becomes
    // the width: 1920x1080 gives 1080 by 1920.
    if (!variable || std::sscanf(variable, "%5dx%5d", &first, &second) != 2 || first <= 0 || second <= 0)
        return usualPhoneScreen;
    return {std::min(first, second), std::max(first, second)};
}

} // namespace

// 640x960 into 1000x480 takes the smallest of 1, 1.56 and 0.5, which makes 320x480. If any side is
// zero or less, the size comes back unchanged, which also avoids dividing by zero.
ScreenSize ScreenSize::fittedInto(ScreenSize room) const {
    if (width <= 0 || height <= 0 || room.width <= 0 || room.height <= 0)
        return *this;
    const double scale = std::min({1.0, double(room.width) / width, double(room.height) / height});
    return {static_cast<int>(std::lround(width * scale)), static_cast<int>(std::lround(height * scale))};
}

Device& Device::getInstance() {
    static auto& instance = forever(new Device(fromEnvironment()));
    return instance;
}

Device Device::fromEnvironment() {
    Device device{.description = describedSystem()};
    // After the description, which `isPhone` reads.
    device.screen = device.isPhone() ? phoneScreen() : desktopScreen;
    return device;
}

bool Device::isPhone() const {
    const auto holds = [this](const char* word) { return description.find(word) != description.npos; };
    // "Windows" outweighs the other words where a description holds both.
    return !holds("Windows") && (holds("Linux") || holds("iPhone"));
}
