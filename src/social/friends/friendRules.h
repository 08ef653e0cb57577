// The rows of the friends' page, what may be searched for, and the choice of a gift's receiver.
#pragma once

#include "net/records/friends.h"

struct FriendRow {
    int id = 0, head = 0;
    std::string nameTxt;
    int level = 0, queue = 0;
    int zengSong = 0; // 0 while he can be given energy
    int lingQu = 0;   // 1 while his gift waits
};

namespace friendRules {

FriendRow rowOf(const SCMDFriendVo& entry);
FriendRow rowOf(const SCMDSearchInfo& hit);
std::vector<FriendRow> friendRows(); // those with a gift first
std::vector<FriendRow> searchRows();

bool isSearchable(std::string_view name);

bool isPicking();
bool isPicked(int roleId);
void togglePick(const FriendRow& row); // a second friend is refused with a tip

} // namespace friendRules
