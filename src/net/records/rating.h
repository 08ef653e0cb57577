// The records by which the client asks whether the account has rated the game, and reports that it has.
// Plain values. The names of the fields decide their order on the wire: never change one.
#pragma once

#include "core/fields/record.h"

struct CCMD4205 {
    static constexpr int RATED = 1; // 2 and 3 report a share

    Int8 a_type;
};
BOOST_DESCRIBE_STRUCT(CCMD4205, (), (a_type))

struct CCMD4206 {
    Int8 flag;
};
BOOST_DESCRIBE_STRUCT(CCMD4206, (), (flag))

struct SCMD4206 {
    static constexpr int NOT_RATED = 1; // any other answer means that it has

    Int8 ret;
};
BOOST_DESCRIBE_STRUCT(SCMD4206, (), (ret))
