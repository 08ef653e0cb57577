// The gifts that wait at certain player levels, from "level_reward.xml".
// The table is read by the first `getInstance` and kept for the run.
#pragma once

#include "core/fields/record.h"
#include "ui/mvc/MGManager.h"

#include <map>

struct LevelRewardVo {
    int id = 0, level = 0;
    std::string rewardType;
    int rewardNum = 0;
};
BOOST_DESCRIBE_STRUCT(LevelRewardVo, (), (id, level, rewardType, rewardNum))

class LevelRewardManager : public Model<LevelRewardManager> {
public:
    LevelRewardManager();

    const LevelRewardVo* getLevelRewardVo(int level) const; // the first at that level or above; else null

private:
    std::map<int, LevelRewardVo> byLevel;
};
