// The codes of the VIP privileges.
#pragma once

#include <string>

namespace VIPTypeDefine {

enum : int {
    BUY_POWER_TYPE = 1,
    GOLD_PRAY_TYPE,
    DAILY_WELFARE_TYPE,
    RECEIVE_POWER_TYPE,
    POWER_LIMIT_TYPE, // the cap up to which energy grows back
    CLEAR_BA_CD_TYPE,
    DUN_ACCEL_TIMES_TYPE,
    BUY_BOSS_DUN_TIMES,
    BUY_ROBBERY_TIMES_TYPE,
    FREE_POWER_TYPE,
    POWER_LIMIT_2_TYPE, // the cap up to which the stamina gift fills
    VIP_PRIVILEGE_EXTRA_COST,
    VIP_PRIVILEGE_COPY_GEM_RESET_TIMES,
    VIP_PRIVILEGE_COPY_EMBLEM_RESET_TIMES,
    VIP_PRIVILEGE_FREE_ALCHEMY,
    VIP_PRIVILEGE_SKILL_TALENT,
    VIP_PRIVILEGE_VILLAGE,
    VIP_PRIVILEGE_YINGLING_UP,
    VIP_PRIVILEGE_YINGLING_EXHANGE,
};

const std::string& getTypeStr(int code); // the privilege's name

} // namespace VIPTypeDefine
