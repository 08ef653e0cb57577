/*
 * Keeps the board's lines and the unread counts, and keeps the marks on the main page in step with
 * them. Counts change only through `setUnread`, which also sends the page's new count to its tab.
 * The social button's mark is set by `addUnread` and taken off by `checkUnRead`, once nothing that
 * it stands for is left.
 */
#include "guild/board/ChatMgr.h"

#include "core/display/PopKey.h"
#include "core/notify/GameDispatcher.h"
#include "core/notify/notifications.h"
#include "guild/board/WaitingGifts.h"
#include "pages/ContentType.h"
#include "pages/MainStatusEvent.h"

#include <algorithm>

namespace {

void markSocialButton(bool shown) {
    GameDispatcher::sendNotify(MainStatusEvent::NEW_TIP_STATUS_CHANGE, ButtonMark{ContentType::TYPE_4, shown});
}

} // namespace

void ChatMgr::setChatList(std::vector<ChatVo> given) {
    lines = std::move(given);
    if (lines.empty()) // he has left his guild, and can open its pages no more
        markAllRead();
    GameDispatcher::sendNotify(CHAT_LIST_CHANGE);
    GameDispatcher::sendNotify(MGEvents::MAINPAGE_NEW_CHANGE);
}

std::vector<ChatVo> ChatMgr::getListByType(int kind) const {
    std::vector<ChatVo> matching = lines;
    // Asked for messages, this keeps the invitations too, through `pageKindOf`. Asked for one kind
    // of invitation, it gives just that kind.
    std::erase_if(matching, [kind](const ChatVo& line) { return line.type != kind && pageKindOf(line.type) != kind; });
    // Stable, so lines of the same second keep the board's order.
    std::ranges::stable_sort(matching, std::greater(), &ChatVo::time);
    return matching;
}

int ChatMgr::getListNumByType(int kind) const {
    return static_cast<int>(std::ranges::count(lines, kind, &ChatVo::type));
}

int ChatMgr::unreadNum(int kind) const {
    return unread.contains(kind) ? unread.at(kind) : 0;
}

void ChatMgr::addUnread(int kind) {
    setUnread(kind, unreadNum(kind) + 1);
    if (kind != ChatVo::TYPE_APPLY)
        markSocialButton(true);
}

void ChatMgr::markRead(int kind) {
    setUnread(kind, 0);
    checkUnRead();
}

void ChatMgr::markAllRead() {
    // `markRead` erases the entry, so the loop takes the first one afresh each time instead of
    // holding an iterator.
    while (!unread.empty())
        markRead(unread.begin()->first);
}

bool ChatMgr::checkUnRead() const {
    const auto isOnASocialPage = [](const auto& count) { return count.first != ChatVo::TYPE_APPLY; };
    if (std::ranges::any_of(unread, isOnASocialPage) || WaitingGifts::any())
        return true;
    markSocialButton(false);
    return false;
}

void ChatMgr::setUnread(int kind, int count) {
    // A count of 0 is erased rather than stored. `checkUnRead` relies on this: it looks only at
    // the kinds, not at the counts.
    if (count > 0)
        unread[kind] = count;
    else
        unread.erase(kind);
    if (kind == ChatVo::TYPE_APPLY)
        return;
    // The tab is told a count of 0 as well, which clears its number.
    const int tab = kind == ChatVo::TYPE_CALLHELP ? PopKey::CHAT_HELP : PopKey::CHAT_PANEL;
    GameDispatcher::sendNotify(MainStatusEvent::MAIN_TAB_MSG_CHANGE, TabCount{ContentType::TYPE_4, tab, count});
}
