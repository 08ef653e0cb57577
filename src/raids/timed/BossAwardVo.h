// A row of "worldboss_award.xml" or "guild_boss_award.xml". It is shown as it stands.
#pragma once

#include "core/fields/record.h"

struct BossAwardVo {
    int id = 0;
    std::string requirement; // who earns it
    int goodsId = 0;
    std::string description; // its name
    int num = 0;
};
BOOST_DESCRIBE_STRUCT(BossAwardVo, (), (id, requirement, goodsId, description, num))
