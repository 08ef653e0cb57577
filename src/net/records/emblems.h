// The records of emblems and gems. Strengthening (1221) has none: its body is the emblem's world id.
// Plain values. The names of the fields decide their order on the wire: never change one.
#pragma once

#include "core/fields/record.h"

struct CCMD1222 {
    int a_id{};
    Int8 b_protect;
    Int8 c_buy; // missing stones, for diamonds
};
BOOST_DESCRIBE_STRUCT(CCMD1222, (), (a_id, b_protect, c_buy))

struct SCMD1222 {
    Int8 is_success; // only 1 is one
};
BOOST_DESCRIBE_STRUCT(SCMD1222, (), (is_success))

struct CCMD1224 {
    int a_id{};
    Int8 b_buy; // missing material, for diamonds
};
BOOST_DESCRIBE_STRUCT(CCMD1224, (), (a_id, b_buy))

struct CCMD1524 {
    int a_id{};    // the hero
    Int16 b_stone; // the gem's table id
};
BOOST_DESCRIBE_STRUCT(CCMD1524, (), (a_id, b_stone))

struct CCMD1525 {
    int a_id{};
    Int16 b_stone;
};
BOOST_DESCRIBE_STRUCT(CCMD1525, (), (a_id, b_stone))
