#include "login/LogoutController.h"

#include "boot/channel/platformEvents.h"
#include "boot/game/NativeStageCtrl.h"
#include "boot/game/settings/SettingManager.h"
#include "core/assets/GAssetsMgr.h"
#include "core/config/AccountInfo.h"
#include "core/notify/GameDispatcher.h"
#include "core/notify/notifications.h"
#include "engine/loop/EventLoop.h"
#include "login/LoginController.h"
#include "login/notices/CloseNoticeTip.h"
#include "ui/windows/PopManager.h"

LogoutController::LogoutController() {
    channelEvents().addEventListener(PlatformEventDefine::loginSuccess, {this, [this] { channelLoggedIn = true; }});
    channelEvents().addEventListener(PlatformEventDefine::logout, {this, &LogoutController::platformLogout});
    GameDispatcher::addNotify(ModuleCmuEvents::LOGOUT_COUNT, {this, &LogoutController::logoutHandler});
    GameDispatcher::addNotify(ModuleCmuEvents::RESET_GAME, {this, &LogoutController::resetGameHandler});
}

// The channel also reports a logout when the game returns to the foreground before anybody has logged in, which is
// no reason to forget the account. And a file that can't be deleted must not keep the session open.
void LogoutController::platformLogout() {
    if (std::exchange(channelLoggedIn, false))
        EventLoop::getInstance().runEvent([] { AccountInfo::clear(); });
    SettingManager::getInstance().clearPrivateInfo();
    logoutHandler();
    CloseNoticeTip::getInstance().dispose();
}

void LogoutController::logoutHandler() {
    PopManager::getInstance().popBackAll();
    LoginController::getInstance().logout();
}

void LogoutController::resetGameHandler() {
    NativeStageCtrl::getInstance().showLogo();
    PopManager::getInstance().popBackAll();
    LoginController::getInstance().clearLoginRuntime();
    GAssetsMgr::getInstance().clearStackTexture();
}
