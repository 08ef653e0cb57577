// Gives the client a VIP level, as the server's record would.
#pragma once

#include "vip/VipManager.h"

inline void setVipStanding(int level, List<SCMDVIPPrivilege> privileges = {}) {
    VipManager& vip = VipManager::getInstance();
    vip.dispose(); // a first record brings no congratulation
    vip.onStanding({.a_vipLev = level, .d_curPrivilege = std::move(privileges)});
}
