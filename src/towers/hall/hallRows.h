// The table rows of the hero hall. `HallTables` owns them for the whole run.
#pragma once

#include "core/fields/record.h"

// The monsters of a level: "yl_dian_monsters.xml".
struct YLDMonsterGroupVo {
    int id = 0, level = 0, monsterGroupId = 0;
    int simpFactor = 0, normalFactor = 0, difficultFactor = 0; // the server's: their strength, per cent
};
BOOST_DESCRIBE_STRUCT(YLDMonsterGroupVo, (), (id, level, monsterGroupId, simpFactor, normalFactor, difficultFactor))

// An enemy of a theme: "yl_dian_randomMonsters.xml". Name and bonus of the theme are the same in all its rows.
struct YLDRandomMonsterVo {
    int id = 0, typeId = 0; // both the theme
    std::string typeName, monsterName;
    int monsterModelId = 0; // its picture, by which the server names it
    std::string attrType;
    double ylAttrValue = 0, friendAttrValue = 0; // for each hero of the theme in the team, and among the mates
    int zhuanzhi = 0;                            // the class that it stands in for
};
BOOST_DESCRIBE_STRUCT(YLDRandomMonsterVo, (),
                      (id, typeId, typeName, monsterName, monsterModelId, attrType, ylAttrValue, friendAttrValue,
                       zhuanzhi))

// A hero, by its main id, belongs to a theme: "yl_dian_yLType.xml".
struct YLDYingLingTypeVo {
    int id = 0, yingLingId = 0, monsterTypeId = 0;
};
BOOST_DESCRIBE_STRUCT(YLDYingLingTypeVo, (), (id, yingLingId, monsterTypeId))

// What a team run adds at a player's level: "yld_extra_prize.xml". Item 0 is none.
struct YLDExtraPrizeVo {
    int id = 0;
    int goodsId1 = 0, goodsNum1 = 0, goodsId2 = 0, goodsNum2 = 0, goodsId3 = 0, goodsNum3 = 0;
};
BOOST_DESCRIBE_STRUCT(YLDExtraPrizeVo, (), (id, goodsId1, goodsNum1, goodsId2, goodsNum2, goodsId3, goodsNum3))
