// The records of the summons' luck and free chances, and of the new heroes. The summon itself is among the heroes'.
// Plain values. The names of the fields decide their order on the wire: never change one.
#pragma once

#include "core/fields/record.h"

// The luck bar.
struct SCMD1527 {
    Int32 a_Current, b_Max;
};
BOOST_DESCRIBE_STRUCT(SCMD1527, (), (a_Current, b_Max))

struct SCMD1528Info {
    Int8 a_type;   // a kind of free summon
    Int32 b_times; // left
};
BOOST_DESCRIBE_STRUCT(SCMD1528Info, (), (a_type, b_times))

struct SCMD1528 {
    List<SCMD1528Info> a_arr;
};
BOOST_DESCRIBE_STRUCT(SCMD1528, (), (a_arr))

struct SCMD1542Info {
    Int16 a_yinglingId; // a hero template
};
BOOST_DESCRIBE_STRUCT(SCMD1542Info, (), (a_yinglingId))

// New heroes that are worth showing off.
struct SCMD1542 {
    List<SCMD1542Info> a_arr;
};
BOOST_DESCRIBE_STRUCT(SCMD1542, (), (a_arr))
