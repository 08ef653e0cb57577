// The records of the vocation awakening. 1561 is asked for without a body; a reset is answered with 1560.
#pragma once

#include "core/fields/record.h"

// Activates a branch.
struct CCMD1559 {
    Int32 a_merId;
    Int8 b_awakeid;
};
BOOST_DESCRIBE_STRUCT(CCMD1559, (), (a_merId, b_awakeid))

struct SCMD1559 {
    Int32 a_merId;
    Int8 b_awakeId;
};
BOOST_DESCRIBE_STRUCT(SCMD1559, (), (a_merId, b_awakeId))

// Learns a skill's next level.
struct CCMD1560 {
    Int32 a_merId;
    Int8 b_awakeId;
    Int8 c_skillId;
};
BOOST_DESCRIBE_STRUCT(CCMD1560, (), (a_merId, b_awakeId, c_skillId))

struct SCMD1560Info {
    Int8 a_awakeId; // its branch
    Int8 b_skillId; // the `id` of its table rows
    Int8 c_level;   // 0 while it is not learnt
};
BOOST_DESCRIBE_STRUCT(SCMD1560Info, (), (a_awakeId, b_skillId, c_level))

// One hero's awakening.
struct SCMD1560 {
    Int8 a_awakeId; // the active branch, or 0
    Int32 b_merId;
    List<SCMD1560Info> c_vocationList;
};
BOOST_DESCRIBE_STRUCT(SCMD1560, (), (a_awakeId, b_merId, c_vocationList))

struct SCMD1561 {
    List<SCMD1560> a_vocationList;
};
BOOST_DESCRIBE_STRUCT(SCMD1561, (), (a_vocationList))

// Resets a hero.
struct CCMD1565 {
    Int32 a_merId;
};
BOOST_DESCRIBE_STRUCT(CCMD1565, (), (a_merId))
