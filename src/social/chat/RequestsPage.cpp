/*
 * Lists the board's lines of one kind, given by the derived page. The list is filled when the page
 * becomes active and again at each change that `ChatMgr` announces.
 */
#include "social/chat/RequestsPage.h"

#include "guild/GuildManager.h"
#include "guild/board/ChatMgr.h"

void RequestsPage::init() {
    ContentView::init();
    setBtnStyle(ContentBtnType::BTN_RETURN);
    setUiRPath(layout);
}

void RequestsPage::onInitView() {
    list = make<ChatList>();
    replaceElement(list, q("lines"));
}

void RequestsPage::listen(Listening& on) {
    on.notification(ChatMgr::CHAT_LIST_CHANGE, {this, &RequestsPage::refresh});
}

void RequestsPage::onActive() {
    refresh();
    ChatMgr::getInstance().markRead(kind);
}

void RequestsPage::refresh() {
    std::vector<ChatVo> lines = ChatMgr::getInstance().getListByType(kind);
    // An empty list alone does not bring up the note; `chatInfo` must be set too. This has to
    // precede the move below, which gives the lines away.
    setShown("nothing", lines.empty() && GuildManager::getInstance().chatInfo);
    list->show(std::move(lines));
}
