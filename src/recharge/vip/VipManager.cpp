/*
 * Passes on the player's level from VipSource and looks up what a level allows in a table that is
 * read at the first lookup.
 */
#include "recharge/vip/VipManager.h"

#include "core/tables/XMLParser.h"
#include "home/sources/VipSource.h"

#include <algorithm>

namespace {

constexpr int highestLevel = 12;

} // namespace

int VipManager::vipLev() const {
    return VipSource::get().vipLev();
}

// The level is used directly as the index, so the table must start at level 0 and have no gaps.
const VipLevelVo* VipManager::getVipLevelById(int level) {
    if (!levels)
        levels = XMLParser::parseItemToArray<VipLevelVo>({"vip_level.xml", "item"});
    return level >= 0 && level < std::ssize(*levels) ? &(*levels)[level] : nullptr;
}

int VipManager::getYLExchangeNumById(int level) {
    const VipLevelVo* row = getVipLevelById(std::min(level, highestLevel));
    return row ? row->yinglingExNum : 0;
}

int VipManager::getTalentNumById(int level) {
    const VipLevelVo* row = getVipLevelById(std::min(level, highestLevel));
    return row ? row->talentNum : 0;
}

// If level 3 allows 2 trainings, level 4 also 2 and level 5 allows 3, the answer for 3 is row 5.
// The search ends at the first level without a row.
const VipLevelVo* VipManager::getNextVipVo(int level) {
    const int allowed = getTalentNumById(level);
    for (int higher = std::min(level, highestLevel) + 1; const VipLevelVo* row = getVipLevelById(higher); ++higher)
        if (row->talentNum > allowed)
            return row;
    return nullptr;
}
