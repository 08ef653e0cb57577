/*
 * Reports login steps to the log service and fetches the server list. `sendRecord` builds an
 * address and expects no reply, while `requestNotic` keeps its request in `listRequests` and gets
 * the answer in `onServerList`. A readable list replaces the shared one, is saved and goes on to
 * LoginProxy; after a failure the old list stays.
 */
#include "login/WebRequest.h"

#include "boot/loader/buildSettings.h"
#include "core/config/AccountInfo.h"
#include "core/config/ChannelFolders.h"
#include "core/config/ConfigManager.h"
#include "core/config/PlatformName.h"
#include "core/config/ServerList.h"
#include "core/log/SLOG.h"
#include "core/stage/Global.h"
#include "engine/base/singleton.h"
#include "engine/http/url.h"
#include "login/LoginController.h"
#include "login/LoginProxy.h"
#include "login/LoginRequest.h"
#include "login/jsonLists.h"
#include "tips/warn.h"

namespace {

constexpr std::size_t largestServerList = 1024 * 1024;
constexpr int listFailedText = 1119;

std::string accountValue() {
    // Two channels identify the account by the part of `suid` before the split sign: if the sign
    // were "#", "77#3" would give "77". Without the sign `find` returns `npos`, and `substr` then
    // keeps the whole text.
    const int channel = ChannelFolders::PLATFORM_NAME;
    if (channel == PlatformName::PLATFORM_KESTRUNE || channel == PlatformName::PLATFORM_KESTRUNEOL)
        return AccountInfo::suid.substr(0, AccountInfo::suid.find(Global::SUID_SPLIT_SIGN));
    return AccountInfo::userName;
}

std::string stepLogAddress(int step) {
    // The device id fills the account's field and the role is a fixed "0", so a step can be
    // recorded before anybody has logged in.
    const CCMD101 device = deviceRecord();
    const std::string& service = ConfigManager::logUrl;
    // The configured address may end with a slash or not; one is added only where it lacks.
    return service + (service.ends_with('/') ? "" : "/") + "write_link_log?" +
           url::query({{"role_id", "0"},
                       {"account_name", device.i_deviceId},
                       {"step", std::to_string(step)},
                       {"os", device.a_mobileSys},
                       {"os_version", device.b_ver},
                       {"device", device.c_deviceName},
                       {"device_type", device.d_deviceType},
                       {"screen", device.e_screen},
                       {"mno", device.f_operator},
                       {"nm", device.g_netModel}});
}

std::string serverListAddress() {
    // Nothing is put between the two, so `ListServer` has to bring its own closing slash.
    return ConfigManager::ListServer + "servers/?" +
           url::query(
               {{"account", accountValue()}, {"appid", buildSettings::appId}, {"appver", buildSettings::appVersion}});
}

} // namespace

WebRequest& WebRequest::getInstance() {
    static auto& instance = forever(new WebRequest);
    return instance;
}

void WebRequest::sendRecord(int step) {
    // Only the last step closes the log. Earlier ones may repeat: 1, 2, 3, 2 are all sent, but
    // nothing after a 4.
    if (lastStep == RoleArrived || ConfigManager::logUrl.empty())
        return;
    HttpRequest::getAndForget(stepLogAddress(step));
    lastStep = step;
}

void WebRequest::requestNotic(int type) {
    if (type != serverListType)
        return;
    // Finished requests are cleared at the next call, not in `onServerList`, which runs on behalf
    // of one of them. In a `std::list` the requests still running keep their addresses when others
    // come and go.
    listRequests.remove_if([](const HttpRequest& request) { return !request.running(); });
    HttpRequest& request = listRequests.emplace_back();
    request.limits.size = largestServerList;
    request.get(serverListAddress(), {this, &WebRequest::onServerList});
}

void WebRequest::onServerList(HttpReply& reply) {
    // A failed request is shown to the player; an answer that is no list is only logged.
    if (!reply.ok()) {
        SLOG::WARN("no server list: " + reply.error);
        warn(listFailedText);
    } else if (auto servers = listedObjects(reply.text())) {
        ServerList::list = std::move(*servers);
        LoginController::saveServerList();
        // Passes the shared list, because `servers` was emptied by the move above.
        LoginProxy::getInstance().setServerListConfig(ServerList::list);
    } else {
        SLOG::WARN("the server list service has answered with something else than a list");
    }
}
