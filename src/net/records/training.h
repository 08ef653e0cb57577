// The records of inheritance and class change.
// Plain values. The names of the fields decide their order on the wire: never change one.
#pragma once

#include "core/fields/record.h"

// Inheritance. It has no answer: the heroes change, or an error comes.
struct CCMD1541 {
    Int32 a_id; // the heir
    Int32 b_id; // the giver
    Int8 c_aoyi;
    Int8 d_lead;
    Int8 e_talent;
    Int8 f_advance;
    Int8 g_vocationAwake;
    Int8 h_normal;  // level, breakthroughs and star
    Int8 i_autoBuy; // missing items are paid in diamonds
};
BOOST_DESCRIBE_STRUCT(CCMD1541, (),
                      (a_id, b_id, c_aoyi, d_lead, e_talent, f_advance, g_vocationAwake, h_normal, i_autoBuy))

// Class change, asked and answered.
struct SCMD1564 {
    Int32 a_worldId;
    Int16 b_mercCfgId;
};
BOOST_DESCRIBE_STRUCT(SCMD1564, (), (a_worldId, b_mercCfgId))
