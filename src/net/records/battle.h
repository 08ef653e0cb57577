// The records of a battle's rounds.
// Plain values. The names of the fields decide their order on the wire: never change one.
#pragma once

#include "core/fields/record.h"

struct SCMD2100Buff {
    int a_owner{};
    Int16 b_buffId;
    Int16 c1_buffUniqueId;
    Int16 c_remainTime;
};
BOOST_DESCRIBE_STRUCT(SCMD2100Buff, (), (a_owner, b_buffId, c1_buffUniqueId, c_remainTime))
