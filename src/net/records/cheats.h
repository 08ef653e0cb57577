// The GM panel's request. It has no reply: a 2801 from the server belongs to the tower dungeons.
// A plain value. The names of the fields decide their order on the wire: never change one.
#pragma once

#include "core/fields/record.h"

struct CCMD2801 {
    Int16 a_type; // the cheat's number; what it does is the server's affair
    int b_value{};
};
BOOST_DESCRIBE_STRUCT(CCMD2801, (), (a_type, b_value))
