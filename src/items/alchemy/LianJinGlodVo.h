// One alchemy level: a row of "lianjin_exp_up.xml".
// `LianJiMgr` owns the rows; they keep their addresses for the whole run.
#pragma once

#include "core/fields/record.h"

struct LianJinGlodVo {
    int id = 0;     // the level
    int exp = 0;    // what it takes to reach it from the level before
    int upGold = 0; // what it adds to every try
};
BOOST_DESCRIBE_STRUCT(LianJinGlodVo, (), (id, exp, upGold))
