/*
 * Holds the slots of the board's pages and counts an arriving line as unread when its page is not
 * on the stage. The event carries the line's kind, `pageKindOf` turns it into a page's kind, and
 * that picks the slot.
 */
#include "social/chat/ChatViewCtr.h"

#include "core/display/PopKey.h"
#include "guild/board/ChatMgr.h"
#include "social/chat/ChatApplyView.h"
#include "social/chat/ChatHelpView.h"
#include "social/chat/ChatPanel.h"

namespace {

void countUnlessSeen(int kind, const ContentView* page) {
    // A page that does not exist and one that is off the stage both count as unseen.
    if (!page || !page->stage())
        ChatMgr::getInstance().addUnread(kind);
}

} // namespace

ChatViewCtr::ChatViewCtr() : chatPanel(PopKey::CHAT_PANEL), chatHelp(PopKey::CHAT_HELP), chatApply(PopKey::CHAT_APPLY) {
    ChatMgr::getInstance().addEventListener(ChatMgr::LINE_ARRIVED,
                                            {this, [this](Event& line) { countAsUnread(line.data.toInt()); }});
}

void ChatViewCtr::countAsUnread(int lineKind) {
    switch (const int kind = ChatMgr::pageKindOf(lineKind)) {
    case ChatVo::TYPE_NORMAL: return countUnlessSeen(kind, chatPanel.get());
    case ChatVo::TYPE_CALLHELP: return countUnlessSeen(kind, chatHelp.get());
    case ChatVo::TYPE_APPLY: return countUnlessSeen(kind, chatApply.get());
    }
}
