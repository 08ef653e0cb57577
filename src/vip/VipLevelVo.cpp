/*
 * Ties privilege codes to the fields of a level's row. The full list and the single lookup read
 * the same table of columns, so they can't disagree.
 */
#include "vip/VipLevelVo.h"

#include "vip/VIPTypeDefine.h"

#include <algorithm>

namespace {

using namespace VIPTypeDefine;

// The pairing doesn't go by number: FREE_POWER_TYPE is code 10 but reads type3. DAILY_WELFARE_TYPE
// and DUN_ACCEL_TIMES_TYPE have no entry, so limitOf gives 0 for them. Each code may stand here
// once, as the lookup takes the first match.
constexpr struct Column {
    int code;
    int VipLevelVo::*limit;
} columns[] = {
    {BUY_POWER_TYPE, &VipLevelVo::type1},
    {GOLD_PRAY_TYPE, &VipLevelVo::type2},
    {FREE_POWER_TYPE, &VipLevelVo::type3},
    {RECEIVE_POWER_TYPE, &VipLevelVo::type4},
    {POWER_LIMIT_TYPE, &VipLevelVo::type5},
    {POWER_LIMIT_2_TYPE, &VipLevelVo::type6},
    {CLEAR_BA_CD_TYPE, &VipLevelVo::type7},
    {BUY_BOSS_DUN_TIMES, &VipLevelVo::type8},
    {BUY_ROBBERY_TIMES_TYPE, &VipLevelVo::type9},
    {VIP_PRIVILEGE_EXTRA_COST, &VipLevelVo::type10},
    {VIP_PRIVILEGE_COPY_GEM_RESET_TIMES, &VipLevelVo::type11},
    {VIP_PRIVILEGE_COPY_EMBLEM_RESET_TIMES, &VipLevelVo::type12},
    {VIP_PRIVILEGE_FREE_ALCHEMY, &VipLevelVo::type13},
    {VIP_PRIVILEGE_SKILL_TALENT, &VipLevelVo::talentNum},
    {VIP_PRIVILEGE_VILLAGE, &VipLevelVo::villageNum},
    {VIP_PRIVILEGE_YINGLING_UP, &VipLevelVo::yingLingUpNum},
    {VIP_PRIVILEGE_YINGLING_EXHANGE, &VipLevelVo::yinglingExNum},
};

} // namespace

std::vector<SCMDVIPPrivilege> VipLevelVo::privilegesArr() const {
    std::vector<SCMDVIPPrivilege> privileges;
    // Gives only code and limit, since a row of the table knows nothing of what the player has
    // used.
    for (const Column& column : columns)
        privileges.push_back({column.code, this->*column.limit});
    return privileges;
}

int VipLevelVo::limitOf(int code) const {
    const Column* column = std::ranges::find(columns, code, &Column::code);
    return column == std::end(columns) ? 0 : this->*column->limit;
}
