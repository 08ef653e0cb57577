// The requests about treasures and runes. None has a reply of its own: the bag's pushes tell the outcome.
// Plain values. The names of the fields decide their order on the wire: never change one.
#pragma once

#include "net/records/heroes.h"

struct CCMD1241 {
    int a_id{};                // the treasure
    List<SCMD1502Merc> b_list; // the world ids of its food
};
BOOST_DESCRIBE_STRUCT(CCMD1241, (), (a_id, b_list))

// A locked attribute.
struct CCMD1242Info {
    Int8 a_id;    // its type
    Int16 b_type; // its value
};
BOOST_DESCRIBE_STRUCT(CCMD1242Info, (), (a_id, b_type))

struct CCMD1242 {
    static constexpr int WITH_STONES = 1, WITH_DIAMONDS = 2;

    int a_id{};
    Int8 b_type;
    Int8 c_isComfit; // 1 after the warning about attributes of a high quality
    List<CCMD1242Info> d_list;
};
BOOST_DESCRIBE_STRUCT(CCMD1242, (), (a_id, b_type, c_isComfit, d_list))

struct CCMD1245 {
    int a_id{}; // the gear to appraise
    Int8 b_auto_by;
};
BOOST_DESCRIBE_STRUCT(CCMD1245, (), (a_id, b_auto_by))

struct CCMD1246 {
    int a_id{};   // the gear
    Int16 b_Rune; // in 1246 a rune's table id, in 1247 a slot's number
};
BOOST_DESCRIBE_STRUCT(CCMD1246, (), (a_id, b_Rune))
