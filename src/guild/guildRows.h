// The rows of the guild's tables. `GuildTables` owns them; they keep their addresses for the whole run.
#pragma once

#include "core/fields/record.h"

// "guild_Level_up.xml"
struct GuildDevoteLvVo {
    int id = 0;   // the guild's level
    int cost = 0; // the construction total that it needs
};
BOOST_DESCRIBE_STRUCT(GuildDevoteLvVo, (), (id, cost))

// "guild_build_cost.xml": a kind of donation.
struct GuildBuildCostVo {
    int id = 0, gold = 0, diamond = 0;
    int devote = 0; // the points that it brings
};
BOOST_DESCRIBE_STRUCT(GuildBuildCostVo, (), (id, gold, diamond, devote))

// "guild_normal_shop.xml" and "guild_special_shop.xml"
struct GuildShopVo {
    int id = 0; // the item
    std::string desc;
    int costDevote = 0;
    int rangeNum = 0; // purchases allowed
    int openLv = 0;   // of the guild; only the normal shop asks for one
    int type = 0;     // the shop; no column
};
BOOST_DESCRIBE_STRUCT(GuildShopVo, (), (id, desc, costDevote, rangeNum, openLv))
