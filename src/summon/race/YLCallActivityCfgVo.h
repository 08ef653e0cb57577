// A prize of the summon races: a row of "yl_call_active.xml".
// `YLCallActivityManager` owns the rows; they keep their addresses for the whole run.
#pragma once

#include "core/fields/record.h"

struct YLCallActivityCfgVo {
    bool admits(int rank) const { return lower_limit <= rank && rank <= upper_limit; }

    int id = 0;
    int type = 0; // the ranking whose places it rewards
    int upper_limit = 0, lower_limit = 0;
    std::string condition;
    int gift_id = 0;                   // an item
    std::vector<int> activity_id_list; // those under which it is listed
};
BOOST_DESCRIBE_STRUCT(YLCallActivityCfgVo, (),
                      (id, type, upper_limit, lower_limit, condition, gift_id, activity_id_list))
