// The records of the codex: the hero templates that the player has collected. Its one request has no body.
// Plain values. The names of the fields decide their order on the wire: never change one.
#pragma once

#include "net/records/heroes.h"

// An entry of the codex.
struct SCMD3001 {
    Int16 a_id; // a hero template
    Int8 b_type, c_work;
    Int8 d_state; // above 0: collected
    Int16 e_index;
};
BOOST_DESCRIBE_STRUCT(SCMD3001, (), (a_id, b_type, c_work, d_state, e_index))

struct SCMD3000 {
    Int16 a_count;
    List<SCMD3001> b_list;
};
BOOST_DESCRIBE_STRUCT(SCMD3000, (), (a_count, b_list))

// A collected template. It comes alone when it is new.
struct SCMD3011 {
    Int16 a_cfg;
};
BOOST_DESCRIBE_STRUCT(SCMD3011, (), (a_cfg))

struct SCMD3010 {
    List<SCMD3011> a_list;
};
BOOST_DESCRIBE_STRUCT(SCMD3010, (), (a_list))

// Heroes to look at.
struct SCMD1504 {
    List<SCMD1500Info> a_base;
    List<SCMD1501Info> b_ex;
};
BOOST_DESCRIBE_STRUCT(SCMD1504, (), (a_base, b_ex))
