// The gifts that wait at certain player levels, from "level_reward.xml".
#pragma once

#include "core/fields/record.h"
#include "core/tables/Table.h"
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
    Table<std::map<int, LevelRewardVo>> byLevel;
};
