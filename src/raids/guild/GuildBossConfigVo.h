// One level of the guild boss: a row of "guild_boss_config.xml".
#pragma once

#include "core/fields/record.h"

#include <array>

struct GuildBossConfigVo {
    struct Reward {
        int itemId, count;
    };

    std::array<Reward, 3> rewards() const { return {{{goodsId1, num1}, {goodsId2, num2}, {goodsId3, num3}}}; }

    int id = 0;     // the level
    int bossId = 0; // a monster
    int goodsId1 = 0, num1 = 0, goodsId2 = 0, num2 = 0, goodsId3 = 0, num3 = 0;
};
BOOST_DESCRIBE_STRUCT(GuildBossConfigVo, (), (id, bossId, goodsId1, num1, goodsId2, num2, goodsId3, num3))
