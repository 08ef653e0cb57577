/*
 * Shows the lines of `ChatWorldMgr` and tells the server when the page opens and closes. The first
 * change is shown at once and starts a pause; changes during the pause only set `isBehind` and are
 * shown together when it ends.
 */
#include "social/chat/ChatWorldView.h"

#include "social/chat/ChatWorldCtrl.h"
#include "social/chat/ChatWorldMgr.h"

namespace {

constexpr int worldHint = 784;
constexpr Millis rebuildPause = 800;

} // namespace

ChatWorldView::ChatWorldView() : ChatPage(worldHint) {}

void ChatWorldView::listen(Listening& on) {
    on.notification(ChatWorldMgr::CHAT_WORLD_CHANGE, {this, &ChatWorldView::refresh});
}

void ChatWorldView::onActive() {
    // With no old pause running, the first change after the opening is shown at once.
    pause.stop();
    list->setVisible(false);
    if (!ChatWorldMgr::getInstance().chatarr().empty())
        showLines(ChatWorldMgr::getInstance().chatarr());
}

void ChatWorldView::askServer() {
    ChatWorldCtrl::getInstance().req_chats();
    ChatWorldCtrl::getInstance().open_world_chat(true);
}

void ChatWorldView::onDeactive() {
    ChatPage::onDeactive();
    pause.stop();
    ChatWorldCtrl::getInstance().open_world_chat(false);
}

void ChatWorldView::say(const std::string& text) {
    ChatWorldCtrl::getInstance().send_chat(text);
}

void ChatWorldView::refresh() {
    // After a rebuild at 0 ms, lines at 200 and 500 ms only set the flag, and one rebuild at 800
    // ms shows both.
    isBehind = pause.running();
    if (isBehind)
        return;
    showLines(ChatWorldMgr::getInstance().chatarr());
    pause.start(rebuildPause, {this, &ChatWorldView::onPauseEnded});
}

void ChatWorldView::onPauseEnded() {
    if (isBehind)
        refresh();
}
