/*
 * Ties the shared chat page to the guild: its requests and messages go out through
 * `GuildController`, and its lines come from `ChatMgr`, which announces each changed list by a
 * notification that leads to `refresh`.
 */
#include "social/chat/ChatPanel.h"

#include "guild/GuildController.h"
#include "guild/board/ChatMgr.h"

namespace {

constexpr int guildHint = 1156;

} // namespace

ChatPanel::ChatPanel() : ChatPage(guildHint) {}

void ChatPanel::listen(Listening& on) {
    on.notification(ChatMgr::CHAT_LIST_CHANGE, {this, &ChatPanel::refresh});
}

// The history's arrival shows the list again.
void ChatPanel::onActive() {
    list->setVisible(false);
    ChatMgr::getInstance().markRead(ChatVo::TYPE_NORMAL);
}

void ChatPanel::askServer() {
    GuildController::getInstance().requestFeed();
}

void ChatPanel::say(const std::string& text) {
    GuildController::getInstance().say(text);
}

void ChatPanel::afterSendButton() {
    GuildController::getInstance().requestFeed();
}

void ChatPanel::refresh() {
    // The reversed copy turns the manager's order round, because `showLines` wants the oldest line
    // first.
    const std::vector<ChatVo> lines = ChatMgr::getInstance().getListByType(ChatVo::TYPE_NORMAL);
    showLines({lines.rbegin(), lines.rend()});
}
