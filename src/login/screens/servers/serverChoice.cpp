/*
 * Decides by a server's status whether it can be entered, and either stores its address and id or
 * shows why not. The caller picks the notice texts, so the same check serves with different
 * wording.
 */
#include "login/screens/servers/serverChoice.h"

#include "core/config/AccountInfo.h"
#include "core/config/ConfigManager.h"
#include "core/tables/LanguageConfig.h"
#include "login/LoginProxy.h"
#include "tips/SysNotic1.h"

namespace {

std::optional<int> noticeFor(std::string_view status, const serverChoice::Notices& texts) {
    if (status == "maintaining")
        return texts.maintaining;
    if (status == "down")
        return texts.down;
    if (status == "new")
        return texts.notOpenYet;
    // Any status not named above counts as open, an unknown one included.
    return std::nullopt;
}

} // namespace

bool serverChoice::accept(const ServerEntry& server, const Notices& texts) {
    // A refusal returns before the assignments, so the previous address and id stay as they were.
    if (const auto notice = noticeFor(server.status, texts)) {
        SysNotic1::getInstance().showNotic(LanguageConfig::Get(*notice), server.op_message);
        return false;
    }
    ConfigManager::ip = server.ip;
    ConfigManager::port = server.port;
    AccountInfo::serverId = server.id;
    return true;
}
