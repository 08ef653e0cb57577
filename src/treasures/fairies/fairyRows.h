// The rows of the fairies' tables. `FairyMgr` owns them for the whole run.
#pragma once

#include "core/fields/record.h"

// "fairy_cost.xml": the price of one hunt at the position `id`.
struct FairyCostVo {
    int id = 0;
    int mode = 0; // 1 for gold; any other is for diamonds
    int gold = 0, diamond = 0;
};
BOOST_DESCRIBE_STRUCT(FairyCostVo, (), (id, mode, gold, diamond))

// "fairy_attri.xml": the fairy with the item id `id` at one of its levels.
struct FairyAttriVo {
    int id = 0, lv = 0;
    std::string des;
    int exp = 0;     // to the next level; 0 at the top
    int eat_exp = 0; // what it gives when it is eaten
};
BOOST_DESCRIBE_STRUCT(FairyAttriVo, (), (id, lv, des, exp, eat_exp))
