#include "social/chat/ChatViewCtr.h"

#include "social/chat/ChatMgr.h"

void ChatViewCtr::countAsUnread(int lineKind) {
    if (lineKind != ChatVo::TYPE_UNUSE)
        ChatMgr::getInstance().addUnread(ChatMgr::pageKindOf(lineKind));
}
