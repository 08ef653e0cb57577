// The rows of the small item tables.
// `ItemManager` and `TreasureMgr` own them for the whole run.
#pragma once

#include "core/fields/record.h"

// "item_attri.xml": the colour grade of an attribute type.
struct ItemAttriCfg {
    int id = 0, quality = 0;
    std::string des;
};
BOOST_DESCRIBE_STRUCT(ItemAttriCfg, (), (id, quality, des))

// "point_change.xml": an offer of the shop that takes points of the kind `type`.
struct ItemChangeVo {
    int type = 0, id = 0, item_id = 0, point = 0;
    std::string des;
};
BOOST_DESCRIBE_STRUCT(ItemChangeVo, (), (type, id, item_id, point, des))

// "treasure_attri.xml": what a strengthening level adds to a treasure of a slot and a quality.
struct TreasureAttriCfg {
    int id = 0, quality = 0, value = 0;
};
BOOST_DESCRIBE_STRUCT(TreasureAttriCfg, (), (id, quality, value))

// "treasure_lock_attri.xml": up to two attributes that the treasure `id` gains at a strengthening level.
struct TreasureLockCfg {
    int id = 0, level = 0;
    std::string type1;
    int value1 = 0;
    std::string type2;
    int value2 = 0;
};
BOOST_DESCRIBE_STRUCT(TreasureLockCfg, (), (id, level, type1, value1, type2, value2))
