/*
 * Finds a level's reward in a map ordered by level: between two rows the higher one answers, past
 * the last null.
 */
#include "welfare/levelReward/LevelRewardManager.h"

#include "core/tables/XMLParser.h"

LevelRewardManager::LevelRewardManager()
    : byLevel([] { return XMLParser::parseItemToDic(&LevelRewardVo::level, "level_reward.xml"); }) {}

const LevelRewardVo* LevelRewardManager::getLevelRewardVo(int level) const {
    const auto found = byLevel->lower_bound(level);
    return found == byLevel->end() ? nullptr : &found->second;
}
