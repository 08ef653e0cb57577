// What a server may say of stories. The client reads these, and nothing listens to them.
#pragma once

#include "core/fields/record.h"

struct SCMD3300 {
    Int8 openResult;
};
BOOST_DESCRIBE_STRUCT(SCMD3300, (), (openResult))

struct SCMD3301 {
    Int8 a_result;
    int b_battleId{};
};
BOOST_DESCRIBE_STRUCT(SCMD3301, (), (a_result, b_battleId))

struct SCMD3302 {
    Int16 a_lastStoryId;
    Int8 b_canStart;
};
BOOST_DESCRIBE_STRUCT(SCMD3302, (), (a_lastStoryId, b_canStart))

struct SCMD3303 {
    Int16 a_copyId;
};
BOOST_DESCRIBE_STRUCT(SCMD3303, (), (a_copyId))
