#include "boot/update/BackKey.h"

#include "boot/channel/PlatformSDK.h"
#include "boot/update/startAlerts.h"
#include "engine/app/Application.h"
#include "engine/base/singleton.h"
#include "engine/loop/EventLoop.h"

void BackKey::listen() {
    static auto& instance = forever(new BackKey);
    Application::getInstance().keyDown.add({&instance, &BackKey::onKey});
}

void BackKey::onKey(KeyEvent& event) {
    if (asking || event.key != Key::back)
        return;
    event.consumed = true;
    if (PlatformSDK::getInstance().showExitAlert())
        return;
    startAlerts::ask(startAlerts::leaveGame, {this, &BackKey::leave}, {this, [this] { asking = false; }});
    asking = true;
}

void BackKey::leave() {
    constexpr Millis timeForTheChannel = 500;
    PlatformSDK::getInstance().spicialCall("exitSDK");
    EventLoop::getInstance().setTimeout(timeForTheChannel, &startAlerts::exitApplication);
}
