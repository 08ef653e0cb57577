/*
 * Sends the login commands through the one CustomSocket: 100 for the login, 101 for the device,
 * 102 for a new role. `logIn` stores its record before anything is sent, so `SetRecconTime` can
 * mark that copy and `logInAgain` can send it once more. The nickname check and `deviceRecord`
 * need no stored state.
 */
#include "login/LoginRequest.h"

#include "core/config/AccountInfo.h"
#include "core/config/ConfigManager.h"
#include "core/stage/Global.h"
#include "engine/base/singleton.h"
#include "engine/system/Device.h"
#include "engine/text/BitmapFont.h"
#include "engine/text/fonts.h"
#include "net/CustomSocket.h"
#include "pages/startup/MainEssentialProxy.h"

LoginRequest& LoginRequest::getInstance() {
    static auto& instance = forever(new LoginRequest);
    return instance;
}

void LoginRequest::logIn(CCMD100 login) {
    // The record must be stored first, since `logInAgain` sends from `kept` and does nothing while
    // that is empty.
    kept = std::move(login);
    logInAgain();
}

void LoginRequest::SetRecconTime(int marker) {
    // Only the kept copy changes here; the marker reaches the server with the next `logInAgain`.
    if (kept)
        kept->e_ReConnect = marker;
}

void LoginRequest::logInAgain() {
    if (kept)
        CustomSocket::getInstance().sendMessage(100, *kept);
}

void LoginRequest::tellDevice(const CCMD101& device) {
    CustomSocket::getInstance().sendMessage(101, device);
}

void LoginRequest::createRole(const CCMD102& role) {
    CustomSocket::getInstance().sendMessage(102, role);
}

void LoginRequest::reconnectRequest() {
    MainEssentialProxy::getInstance().requestAgain();
    CustomSocket::getInstance().resume();
}

bool LoginRequest::IsNickNameValid(std::string_view name) {
    const Ref<BitmapFont> font = fonts::getBitmapFont(Global::NORMAL_FONT);
    // The font is tested before its use, so while it can't be had no name counts as valid.
    return !name.empty() && font && font->hasGlyphs(name);
}

CCMD101 deviceRecord() {
    if (ConfigManager::OSType == OS_WINDOWS)
        return {};
    const Device& device = Device::getInstance();
    return {.a_mobileSys = device.description,
            .b_ver = device.info.systemVersion,
            .c_deviceName = device.info.brand,
            .d_deviceType = device.info.model,
            .e_screen = device.info.displayMetrics,
            .f_operator = device.info.networkOperator,
            .g_netModel = device.info.networkType,
            .h_bindPhone = AccountInfo::bindphone,
            .i_deviceId = device.info.deviceId};
}
