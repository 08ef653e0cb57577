/*
 * Leads the server's world chat messages, 4400 and 4401, straight to `ChatWorldMgr`, and sends the
 * player's text as 4402 unless it is a desktop shortcut.
 */
#include "social/chat/ChatWorldCtrl.h"

#include "core/config/ConfigManager.h"
#include "engine/base/numbers.h"
#include "net/CustomSocket.h"
#include "pages/ShowContentEvent.h"
#include "social/chat/ChatWorldMgr.h"
#include "social/chat/ChatWorldView.h"

namespace {

constexpr std::string_view shortcut = "ow:";

std::string_view upTo(std::string_view text, char end) {
    // Without `end` in the text, `find` gives `npos` and the whole text stays.
    return text.substr(0, text.find(end));
}

void openPageNamedBy(std::string_view words) {
    // "ow:12 3" arrives here as "12 3" and opens page 12 on tab 3. Without a blank nothing opens,
    // and the text is still not sent.
    if (const auto blank = words.find(' '); blank != words.npos)
        ShowContentEvent::send(toInt32(parseNumber(words.substr(0, blank))),
                               toInt32(parseNumber(upTo(words.substr(blank + 1), ' '))));
}

} // namespace

ChatWorldCtrl::ChatWorldCtrl() : page(PopKey::UI_CHAT_WORLD) {
    _Socket.addCmdListener(4400, {&ChatWorldMgr::getInstance(), &ChatWorldMgr::setHistory});
    _Socket.addCmdListener(4401, {&ChatWorldMgr::getInstance(), &ChatWorldMgr::addChat});
}

void ChatWorldCtrl::send_chat(const std::string& content) {
    if (ConfigManager::OSType == OS_WINDOWS && content.starts_with(shortcut))
        openPageNamedBy(upTo(std::string_view(content).substr(shortcut.size()), ':'));
    else
        sendAnyway(4402, CCMD4402{.b_content = content}); // he may say the same once more
}
