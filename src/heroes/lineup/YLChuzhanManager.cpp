/*
 * Keeps the account level table by level, and works out from it the cost cap and the energy gained
 * by levelling up.
 */
#include "heroes/lineup/YLChuzhanManager.h"

#include "core/tables/XMLParser.h"
#include "engine/base/findIn.h"
#include "engine/base/saturated.h"
#include "vip/VipManager.h"

namespace {

struct LevelRow {
    int id = 0, exp = 0, cost = 0, power = 0;
};
BOOST_DESCRIBE_STRUCT(LevelRow, (), (id, exp, cost, power))

std::map<int, UpgradeVo> readLevels() {
    std::map<int, UpgradeVo> levels;
    for (const LevelRow& row : XMLParser::parseItemToArray<LevelRow>("acc_cost.xml"))
        levels[row.id] = {.lv = row.id, .exp = row.exp, .cost = row.cost, .power = row.power};
    return levels;
}

} // namespace

YLChuzhanManager::YLChuzhanManager() : levels(&readLevels) {}

const UpgradeVo* YLChuzhanManager::getUpgradeVo(int level) const {
    return findIn(*levels, level);
}

int YLChuzhanManager::get_cost_by_lv(int level) const {
    const UpgradeVo* row = getUpgradeVo(level);
    const std::int64_t bonus =
        VipManager::getInstance().privilegeLimit(VIPTypeDefine::VIP_PRIVILEGE_EXTRA_COST).value_or(0);
    return row ? saturated(row->cost + bonus) : 0;
}

// Adds up `power` of the levels that are left, so the old level counts and the new one doesn't:
// going from 3 to 5 sums rows 3 and 4. The sum is 64-bit and is narrowed only at the end.
int YLChuzhanManager::getPower(int oldLevel, int newLevel) const {
    std::int64_t energy = 0;
    for (const auto& [level, row] : *levels)
        if (level >= oldLevel && level < newLevel)
            energy += row.power;
    return saturated(energy);
}
