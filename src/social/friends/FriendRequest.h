// What the client may ask about friends. `FriendControler` hears the answers.
#pragma once

#include <string>

namespace FriendRequest {

void requestFriendList();
void requestFriendInfo(int roleId);
void moveToBlack(int roleId);
void delFriend(int roleId);
void searchFriend(const std::string& name);
void zengSong(int roleId); // gives energy
void lingQu(int roleId);   // takes his gift
void requestGiftStates();  // whose energy waits to be taken

} // namespace FriendRequest
