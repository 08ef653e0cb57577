/*
 * Tells whether the reported hunt still runs, and switches accounts in and out of the invitation
 * list.
 */
#include "raids/hunt/MysMgr.h"

#include "core/time/TimeMgr.h"

#include <algorithm>

bool MysMgr::isInProgress() const {
    return _scmd && _scmd->b_monster_group_id > 0 && _scmd->c_hp > 0 &&
           _scmd->f_end_time >= TimeMgr::getInstance().serverTimeSec();
}

bool MysMgr::isChosen(int accountId) const {
    return std::ranges::count(_sendArr, accountId) > 0;
}

void MysMgr::toggleChosen(int accountId) {
    // Zero erased means the account was absent.
    if (std::erase(_sendArr, accountId) == 0)
        _sendArr.push_back(accountId);
}
