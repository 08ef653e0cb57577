#include "boot/game/reminders/NotifyExtension.h"

#include "engine/base/singleton.h"
#include "engine/system/Device.h"

#include <stdexcept>

NotifyExtension& NotifyExtension::getInstance() {
    static auto& instance = forever(new NotifyExtension);
    return instance;
}

NotifyExtension::NotifyExtension() : scheduler(Device::getInstance().scheduler) {
    if (scheduler)
        scheduler->status.add(
            {this, [this](std::string_view code, std::string_view level) { status.send(code, level); }});
}

void NotifyExtension::notify(const Notification& notification) {
    try {
        if (scheduler)
            scheduler->notify(notification);
    } catch (const std::exception& error) {
        throw std::runtime_error(std::string("as->send->") + error.what());
    }
}

void NotifyExtension::notifyByDialog(std::string_view text, Seconds time) {
    if (scheduler)
        scheduler->notifyByDialog(text, time);
}

void NotifyExtension::setService(bool running) {
    if (scheduler)
        scheduler->setService(running);
}
