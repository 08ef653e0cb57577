// The rows of the emblem tables. `EmblemMgr` owns them for the whole run.
#pragma once

#include "core/fields/record.h"

// "emblem_info.xml": what each level of the emblem `id` adds to "att", "def" or "hp".
struct EmblemCfg {
    int id = 0;
    std::string type;
    int value = 0;
};
BOOST_DESCRIBE_STRUCT(EmblemCfg, (), (id, type, value))

// "emblem_jinjie_info.xml": the advance from the rank `id` to the next.
struct EmblemRankCfg {
    int id = 0;
    double success_rate = 0;
    double att_rate = 0; // what an emblem gains at this rank
    int cost_item = 0, cost_num = 0;
    int protect_cost = 0;
    int cost = 0; // diamonds for a missing stone
};
BOOST_DESCRIBE_STRUCT(EmblemRankCfg, (), (id, success_rate, att_rate, cost_item, cost_num, protect_cost, cost))

// "emblem_upstar.xml": how the emblem `id` becomes the next of its chain.
struct EmblemUpstarCfg {
    int id = 0;
    int next_id = 0; // 0 for the last
    int stuff_id = 0, num = 0;
    int max_lv = 0, need_lv = 0;
    int cost = 0; // diamonds for a missing piece of material
};
BOOST_DESCRIBE_STRUCT(EmblemUpstarCfg, (), (id, next_id, stuff_id, num, max_lv, need_lv, cost))

// "emblem_strong_cost.xml": the gold from the level `id` to the next, by the emblem's kind.
struct EmblemCostCfg {
    int id = 0, type1 = 0, type2 = 0, type3 = 0;

    int goldFor(int kind) const { return kind == 1 ? type1 : kind == 2 ? type2 : kind == 3 ? type3 : 0; }
};
BOOST_DESCRIBE_STRUCT(EmblemCostCfg, (), (id, type1, type2, type3))

// "emblem_active.xml": one attribute of a set bonus.
struct EmblemActiveVo {
    int activeLv = 0, emblemLv = 0, emblemNum = 0;
    std::string desc, activeAttr;
    int activeValue = 0;
};
BOOST_DESCRIBE_STRUCT(EmblemActiveVo, (), (activeLv, emblemLv, emblemNum, desc, activeAttr, activeValue))
