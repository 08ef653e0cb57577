// The records of the achievements.
// Plain values. The names of the fields decide their order on the wire: never change one.
#pragma once

#include "core/fields/record.h"

// One achievement's state.
struct SCMD2902 {
    static constexpr int OPEN = 0, FINISHED = 1; // finished: the last level's reward has been taken

    bool isReached() const { return c_currNum.value >= d_totalNum.value; }
    bool isClaimable() const { return isReached() && e_state.value == OPEN; }

    Int8 a_id;
    Int8 b_index;    // the level, from 1
    Int32 c_currNum; // may pass the goal
    Int32 d_totalNum;
    Int8 e_state;
};
BOOST_DESCRIBE_STRUCT(SCMD2902, (), (a_id, b_index, c_currNum, d_totalNum, e_state))

struct SCMD2900 {
    Int16 a_totalCount, b_currCount;
    List<SCMD2902> c_list;
};
BOOST_DESCRIBE_STRUCT(SCMD2900, (), (a_totalCount, b_currCount, c_list))

struct SCMD2901 {
    Int16 a_currCount;
    List<SCMD2902> b_list; // those that have changed
};
BOOST_DESCRIBE_STRUCT(SCMD2901, (), (a_currCount, b_list))

struct SCMD2903 {
    Int16 a_currCount;
};
BOOST_DESCRIBE_STRUCT(SCMD2903, (), (a_currCount))
