// The records of the hero exchange.
// Plain values. The names of the fields decide their order on the wire: never change one.
#pragma once

#include "core/fields/record.h"

struct CCMD1549 {
    static constexpr int ASK = 1, REFRESH = 2;

    Int8 a_type;
};
BOOST_DESCRIBE_STRUCT(CCMD1549, (), (a_type))

// The offer.
struct SCMD1549 {
    Int8 a_type;     // 1: it holds
    Int32 b_merId;   // a hero template
    Int8 c_freeTime; // the refreshes used
};
BOOST_DESCRIBE_STRUCT(SCMD1549, (), (a_type, b_merId, c_freeTime))

struct CCMD1550 {
    Int32 a_merCfgId;     // the offer
    List<Int32> b_merIds; // the heroes given
};
BOOST_DESCRIBE_STRUCT(CCMD1550, (), (a_merCfgId, b_merIds))

struct SCMD1550 {
    Int8 a_type;   // 1: traded
    Int32 b_merId; // the hero received, by its id in the roster
};
BOOST_DESCRIBE_STRUCT(SCMD1550, (), (a_type, b_merId))
