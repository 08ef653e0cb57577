/*
 * Reads the level rewards at first use and answers lookups from them.
 */
#include "welfare/LevelRewardManager.h"

#include "core/tables/XMLParser.h"
#include "engine/base/singleton.h"

LevelRewardManager& LevelRewardManager::getInstance() {
    static auto& instance = forever(new LevelRewardManager);
    return instance;
}

LevelRewardManager::LevelRewardManager()
    : byLevel(XMLParser::parseItemToDic(&LevelRewardVo::level, "level_reward.xml")) {}

const LevelRewardVo* LevelRewardManager::getLevelRewardVo(int level) const {
    // Rows at 10 and 20: level 11 gives the row of 20, level 21 gives null.
    const auto found = byLevel.lower_bound(level);
    return found == byLevel.end() ? nullptr : &found->second;
}
