/*
 * Keeps the friends, the blocked players and the last search results as the server's messages
 * leave them. Friends and blocked players share one list and differ only in `h_state`. Each update
 * changes what matches the role id and then notifies the pages. Updates that can alter the number
 * of waiting gifts end in `announceGifts`, which counts anew and so keeps the tab and its mark in
 * step with the list.
 */
#include "social/friends/FriendProxy.h"

#include "core/display/PopKey.h"
#include "core/notify/GameDispatcher.h"
#include "guild/board/ChatMgr.h"
#include "pages/ContentType.h"
#include "pages/MainStatusEvent.h"

#include <algorithm>

namespace {

// Gives a pointer into the container, or null when the id is not there. It holds only until the
// container is replaced or changes its size, so callers must not keep it across an update.
auto* firstOf(auto& players, Int32 id) {
    const auto place = std::ranges::find(players, id, [](const auto& player) { return Int32(player.a_roleId); });
    return place == players.end() ? nullptr : &*place;
}

} // namespace

const SCMDFriendVo* FriendProxy::getFriendVo(int id) const {
    return firstOf(entries, id);
}

std::vector<SCMDFriendVo> FriendProxy::getTypeList(int type) const {
    std::vector<SCMDFriendVo> matching = entries;
    // The type must equal the state exactly; `FRIEND_TYPE_ALL` is no wildcard here.
    std::erase_if(matching, [type](const SCMDFriendVo& entry) { return entry.h_state.value != type; });
    return matching;
}

int FriendProxy::checkLingqu() const {
    return static_cast<int>(std::ranges::count_if(entries, [](const SCMDFriendVo& entry) {
        // The state is checked as well, so a gift from a blocked player does not count.
        return entry.h_state.value == FriendType::FRIEND_TYPE_FRIEND && entry.j_lingQuState.value == 1;
    }));
}

const SCMDSearchInfo* FriendProxy::getSearchInfo(int id) const {
    return firstOf(found, id);
}

void FriendProxy::updateList(const SCMD1800& record) {
    entries = record.a_list;
    announceGifts();
}

void FriendProxy::moveToBlack(const SCMD1802& record) {
    // Blocking keeps the entry and changes only its state, so he moves from one `getTypeList` to
    // the other. A player who has no entry gets none here.
    if (SCMDFriendVo* entry = firstOf(entries, record.a_roleId))
        entry->h_state = FriendType::FRIEND_TYPE_BLACK;
    GameDispatcher::sendNotify(FriendMessage::moveToBlack, record.a_roleId.value);
}

void FriendProxy::delFriend(const SCMD1803& record) {
    // Removes the entry whether he was a friend or blocked; the search results keep theirs.
    std::erase_if(entries, [&](const SCMDFriendVo& entry) { return entry.a_roleId == record.a_roleId; });
    GameDispatcher::sendNotify(FriendMessage::delFriend, record.a_roleId.value);
}

void FriendProxy::updateSearchList(const SCMD1804& record) {
    found = record.a_list;
    GameDispatcher::sendNotify(FriendMessage::updateSearchList);
}

void FriendProxy::addFriend(const SCMDFriendVo& record) {
    if (SCMDFriendVo* entry = firstOf(entries, record.a_roleId))
        *entry = record; // he was blocked
    else
        entries.push_back(record);
    GameDispatcher::sendNotify(FriendMessage::addFriend, record.a_roleId.value);
}

void FriendProxy::updateJiaoHu(const SCMD1806& record) {
    if (SCMDFriendVo* entry = firstOf(entries, record.a_roleId))
        entry->f_jiaohuTimes = record.b_count;
    GameDispatcher::sendNotify(FriendMessage::updateJiaoHu, record.a_roleId.value);
}

void FriendProxy::updataGaveTiLiState(const SCMD1807& record) {
    // A player may stand in both lists, and each holds its own copy, so both are marked. Otherwise
    // his row would differ between the two views.
    if (SCMDFriendVo* entry = firstOf(entries, record.a_friendId))
        entry->i_zengSongState = 1;
    if (SCMDSearchInfo* hit = firstOf(found, record.a_friendId))
        hit->g_zengSong = 1;
    GameDispatcher::sendNotify(FriendMessage::gaveTiLi, record.a_friendId.value);
}

void FriendProxy::updateGetTiliState(const SCMD1808& record) {
    if (SCMDFriendVo* entry = firstOf(entries, record.a_friendId))
        entry->j_lingQuState = 0;
    if (SCMDSearchInfo* hit = firstOf(found, record.a_friendId))
        hit->h_lingQu = 0;
    // A gift taken lowers the count, so the tab must hear of it too, not only the page.
    announceGifts();
}

void FriendProxy::updatePowerStatusList(const SCMD1809& record) {
    // Only the players named in the record change; the others keep their state.
    for (const SCMDFriendPowerStatusInfo& status : record.a_list)
        if (SCMDFriendVo* entry = firstOf(entries, status.a_roleId))
            entry->j_lingQuState = status.b_getStatus;
    announceGifts();
}

void FriendProxy::announceGifts() const {
    const int waiting = checkLingqu();
    // Waiting gifts switch the mark on. With none left it is not simply switched off here, but
    // left to `ChatMgr::checkUnRead`.
    if (waiting > 0)
        GameDispatcher::sendNotify(MainStatusEvent::NEW_TIP_STATUS_CHANGE, ButtonMark{ContentType::TYPE_4, true});
    else
        ChatMgr::getInstance().checkUnRead();
    // Sent at zero too, so that the tab loses its old number.
    GameDispatcher::sendNotify(MainStatusEvent::MAIN_TAB_MSG_CHANGE,
                               TabCount{ContentType::TYPE_4, PopKey::FRIEND_MAIN_PANEL, waiting});
    GameDispatcher::sendNotify(FriendMessage::updateFriendList);
}
