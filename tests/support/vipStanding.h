// Gives the client a VIP level, as a login's first record would: it brings no congratulation.
#pragma once

#include "vip/VipManager.h"

inline VipManager& freshVip() {
    VipManager::getInstance().disposeStatic();
    return VipManager::getInstance();
}

inline void setVipStanding(int level, List<SCMDVIPPrivilege> privileges = {}) {
    freshVip().onStanding({.a_vipLev = level, .d_curPrivilege = std::move(privileges)});
}
