// The rows of the three advance tables. `YLAdvanceMgr` owns them for the whole run.
#pragma once

#include "core/fields/record.h"

// An advance level, of "yingling_advance.xml".
struct YLAdvanceCfg {
    bool isTop() const { return need_type <= 0; }

    int id = 0;
    std::string name; // of the tier
    int quality = 0;
    int icon = 0;
    int need_type = 0, need_num = 0; // the token that completes the level, and in how many slots
    int add_type = 0;                // a bit for each attribute that grows
    int add_num = 0, add_tot = 0;    // for each token, and once for the level
};
BOOST_DESCRIBE_STRUCT(YLAdvanceCfg, (), (id, name, quality, icon, need_type, need_num, add_type, add_num, add_tot))

// A token, of "yingling_advance_type.xml".
struct YLAdvanceTypeCfg {
    int id = 0;
    std::string name;
    int icon = 0;
};
BOOST_DESCRIBE_STRUCT(YLAdvanceTypeCfg, (), (id, name, icon))

// What a token of one level gives more or less, of "yingling_advance_fix.xml". A column is an attribute and a career.
struct YLAdvanceFixCfg {
    int id = 0;
    int E11 = 0, E12 = 0, E13 = 0, E14 = 0, E15 = 0;
    int E21 = 0, E22 = 0, E23 = 0, E24 = 0, E25 = 0;
    int E31 = 0, E32 = 0, E33 = 0, E34 = 0, E35 = 0;
};
BOOST_DESCRIBE_STRUCT(YLAdvanceFixCfg, (),
                      (id, E11, E12, E13, E14, E15, E21, E22, E23, E24, E25, E31, E32, E33, E34, E35))
