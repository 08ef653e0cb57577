// The records of the boss tower. A fight has no reply of its own: the server names its scene.
// Plain values. The names of the fields decide their order on the wire: never change one.
#pragma once

#include "core/fields/record.h"

struct CCMD5300 {};
BOOST_DESCRIBE_STRUCT(CCMD5300, (), ())

// A floor, with the best of the player's clears.
struct SCMD5300Info {
    Int16 a_passId;
    Int32 b_hasPassTimes, c_minPassSec;
    Int16 d_minPassRound, e_minDeadTimes;
};
BOOST_DESCRIBE_STRUCT(SCMD5300Info, (), (a_passId, b_hasPassTimes, c_minPassSec, d_minPassRound, e_minDeadTimes))

// As an answer all floors, as a push those that have changed.
struct SCMD5300 {
    List<SCMD5300Info> a_hasPassList;
};
BOOST_DESCRIBE_STRUCT(SCMD5300, (), (a_hasPassList))

struct CCMD5301 {};
BOOST_DESCRIBE_STRUCT(CCMD5301, (), ())

struct SCMD5301 {
    Int16 a_todayHasPassTimes; // the entries used
};
BOOST_DESCRIBE_STRUCT(SCMD5301, (), (a_todayHasPassTimes))

struct CCMD5302 {
    Int16 a_passId;
};
BOOST_DESCRIBE_STRUCT(CCMD5302, (), (a_passId))
