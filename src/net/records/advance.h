// The records of a hero's advance. 1556 is asked for without a body.
#pragma once

#include "core/fields/record.h"

struct CCMD1555 {
    unsigned a_mercId{};
    Int8 b_times; // 1 or 10
};
BOOST_DESCRIBE_STRUCT(CCMD1555, (), (a_mercId, b_times))

struct SCMD1555Info {
    Int8 a_id; // a token type
};
BOOST_DESCRIBE_STRUCT(SCMD1555Info, (), (a_id))

// The slots after a run.
struct SCMD1555 {
    List<SCMD1555Info> a_list;
};
BOOST_DESCRIBE_STRUCT(SCMD1555, (), (a_list))

struct SCMD1556 {
    Int8 a_free;  // runs
    Int16 b_cost; // diamonds for one run
    Int16 c_cost; // for ten
};
BOOST_DESCRIBE_STRUCT(SCMD1556, (), (a_free, b_cost, c_cost))

// The runs that were made, and the diamonds spent on them.
struct SCMD1557 {
    Int16 a_times;
    int b_cost{};
};
BOOST_DESCRIBE_STRUCT(SCMD1557, (), (a_times, b_cost))
