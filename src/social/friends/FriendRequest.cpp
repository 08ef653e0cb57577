/*
 * Turns each request about friends into one message to the server. Nothing here changes the stored
 * lists: `FriendControler` listens under the same numbers, and the state changes only when an
 * answer arrives.
 */
#include "social/friends/FriendRequest.h"

#include "net/CustomSocket.h"
#include "social/friends/FriendProxy.h"

void FriendRequest::requestFriendList() {
    // Asks for all types at once, since `FriendProxy` keeps them in one list and separates them by
    // state.
    CustomSocket::getInstance().sendMessage(1800, Int8(FriendType::FRIEND_TYPE_ALL));
}

void FriendRequest::requestFriendInfo(int roleId) {
    // The answer opens the details window, if a friends' page exists by then.
    CustomSocket::getInstance().sendMessage(1801, Int32(roleId));
}

void FriendRequest::moveToBlack(int roleId) {
    CustomSocket::getInstance().sendMessage(1802, Int32(roleId));
}

void FriendRequest::delFriend(int roleId) {
    CustomSocket::getInstance().sendMessage(1803, Int32(roleId));
}

void FriendRequest::searchFriend(const std::string& name) {
    CustomSocket::getInstance().sendMessage(1804, name);
}

void FriendRequest::zengSong(int roleId) {
    CustomSocket::getInstance().sendMessage(1807, Int32(roleId));
}

void FriendRequest::lingQu(int roleId) {
    CustomSocket::getInstance().sendMessage(1808, Int32(roleId));
}

void FriendRequest::requestGiftStates() {
    CustomSocket::getInstance().sendMessage(1809);
}
