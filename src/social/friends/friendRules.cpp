/*
 * Turns the server's friend and search records into rows and keeps the choice of a gift's
 * receiver. The ticked ids live in FriendProxy's selectFriendArr, so this code holds no state of
 * its own, and a change of the choice is announced with updateReturnBtnType.
 */
#include "social/friends/friendRules.h"

#include "core/notify/GameDispatcher.h"
#include "engine/text/utf.h"
#include "items/market/MarketMgr.h"
#include "social/friends/FriendProxy.h"
#include "tips/warn.h"

#include <algorithm>

namespace friendRules {

namespace {

constexpr int onlyOneText = 1921;

std::vector<FriendRow> rowsOf(const auto& players) {
    std::vector<FriendRow> rows;
    for (const auto& player : players)
        rows.push_back(rowOf(player));
    return rows;
}

} // namespace

FriendRow rowOf(const SCMDFriendVo& entry) {
    return {entry.a_roleId.value, entry.b_sourceId.value,      entry.c_roleName,         entry.d_roleLevel.value,
            entry.g_queue.value,  entry.i_zengSongState.value, entry.j_lingQuState.value};
}

FriendRow rowOf(const SCMDSearchInfo& hit) {
    return {hit.a_roleId,      hit.b_headId.value,   hit.c_roleName,    hit.d_level.value,
            hit.e_queue.value, hit.g_zengSong.value, hit.h_lingQu.value};
}

std::vector<FriendRow> friendRows() {
    std::vector<FriendRow> rows = rowsOf(FriendProxy::getInstance().getTypeList(FriendType::FRIEND_TYPE_FRIEND));
    // The stable sort keeps the proxy's order among equals: lingQu values 0, 1, 0, 1 come out as
    // second, fourth, first, third.
    std::ranges::stable_sort(rows, std::greater(), &FriendRow::lingQu);
    return rows;
}

std::vector<FriendRow> searchRows() {
    return rowsOf(FriendProxy::getInstance().getSearchList());
}

bool isSearchable(std::string_view name) {
    // One white space anywhere refuses the name, so "a b" fails too. The text is decoded first so
    // that the test sees characters and not bytes.
    return !name.empty() && std::ranges::none_of(utf::decode(name), utf::isWhiteSpace);
}

bool isPicking() {
    const FriendProxy& model = FriendProxy::getInstance();
    return model.iscomFromMarket || model.iscomFromSmShop;
}

bool isPicked(int roleId) {
    return std::ranges::count(FriendProxy::getInstance().selectFriendArr, roleId) > 0;
}

void togglePick(const FriendRow& row) {
    std::vector<int>& picked = FriendProxy::getInstance().selectFriendArr;
    // The row's own tick is tested before the list's emptiness: with 7 ticked, a tap on 7 clears
    // it, while a tap on 9 only warns and sends no notification.
    if (isPicked(row.id)) {
        std::erase(picked, row.id);
    } else if (picked.empty()) {
        picked.push_back(row.id);
        MarketMgr::getInstance().friendName = row.nameTxt;
    } else {
        return warn(onlyOneText);
    }
    GameDispatcher::sendNotify(FriendMessage::updateReturnBtnType);
}

} // namespace friendRules
