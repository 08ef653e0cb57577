// The records of the fairies. 4500 is asked for without a body; 4502 is answered by the bag's pushes alone.
#pragma once

#include "core/fields/record.h"

struct SCMD4500 {
    Int8 a_pos; // of the next hunt, 1 to 5
};
BOOST_DESCRIBE_STRUCT(SCMD4500, (), (a_pos))

struct CCMD4501 {
    static constexpr int GOLD = 1, DIAMONDS = 2;

    Int8 a_type;
    Int8 b_times; // 1 or 12
};
BOOST_DESCRIBE_STRUCT(CCMD4501, (), (a_type, b_times))

// One hunt: the item that it caught, and where.
struct SCMD4501Info {
    Int16 a_cfg;
    Int8 b_pos;
};
BOOST_DESCRIBE_STRUCT(SCMD4501Info, (), (a_cfg, b_pos))

struct SCMD4501 {
    List<SCMD4501Info> a_list;
};
BOOST_DESCRIBE_STRUCT(SCMD4501, (), (a_list))

// World ids: who eats, and who is eaten.
struct CCMD4502 {
    int a_id{};
    List<int> b_list;
};
BOOST_DESCRIBE_STRUCT(CCMD4502, (), (a_id, b_list))
