// The rows of the gem tables. `GemMgr` owns them for the whole run.
#pragma once

#include "core/fields/record.h"

// "gem_hole.xml": the hero level that opens the hole `id`.
struct GemLvCfg {
    int id = 0, lv = 0;
};
BOOST_DESCRIBE_STRUCT(GemLvCfg, (), (id, lv))

// "gem_wear.xml": the kinds of gem in the order that the career `id` likes them.
struct GemTypeCfg {
    int id = 0, type1 = 0, type2 = 0, type3 = 0, type4 = 0, type5 = 0;
};
BOOST_DESCRIBE_STRUCT(GemTypeCfg, (), (id, type1, type2, type3, type4, type5))

// "gem_activate.xml": one attribute of a set bonus.
struct GemActiveCfg {
    int id = 0, level = 0, num = 0;
    std::string desc, type;
    int value = 0;
};
BOOST_DESCRIBE_STRUCT(GemActiveCfg, (), (id, level, num, desc, type, value))
