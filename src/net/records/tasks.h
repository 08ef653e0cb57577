// The records of the task line.
// Plain values. The names of the fields decide their order on the wire: never change one.
#pragma once

#include "core/fields/record.h"

// Taking a task.
struct CCMD1700 {
    Int16 a_taskId;
};
BOOST_DESCRIBE_STRUCT(CCMD1700, (), (a_taskId))

struct SCMD1700 {
    Int16 a_taskId;
};
BOOST_DESCRIBE_STRUCT(SCMD1700, (), (a_taskId))

// Paying one out.
struct CCMD1701 {
    Int16 a_taskId;
};
BOOST_DESCRIBE_STRUCT(CCMD1701, (), (a_taskId))

struct SCMD1701 {
    Int16 a_taskId;
};
BOOST_DESCRIBE_STRUCT(SCMD1701, (), (a_taskId))

// All that the player holds or may take.
struct CCMD1703 {
    Int8 a_state;
};
BOOST_DESCRIBE_STRUCT(CCMD1703, (), (a_state))

struct SCMD1703Recd {
    Int16 a_taskId;
    Int16 b_nowCount;
};
BOOST_DESCRIBE_STRUCT(SCMD1703Recd, (), (a_taskId, b_nowCount))

struct SCMD1703Can {
    Int16 a_taskId;
};
BOOST_DESCRIBE_STRUCT(SCMD1703Can, (), (a_taskId))

struct SCMD1703 {
    List<SCMD1703Recd> a_received;
    List<SCMD1703Can> b_can;
};
BOOST_DESCRIBE_STRUCT(SCMD1703, (), (a_received, b_can))

// Tasks that have become available.
struct SCMD1704 {
    List<Int16> a_taskArr;
};
BOOST_DESCRIBE_STRUCT(SCMD1704, (), (a_taskArr))

// Progress.
struct SCMD1705Info {
    Int16 a_taskId;
    Int16 b_nowCount;
};
BOOST_DESCRIBE_STRUCT(SCMD1705Info, (), (a_taskId, b_nowCount))

struct SCMD1705 {
    List<SCMD1705Info> a_taskArr;
};
BOOST_DESCRIBE_STRUCT(SCMD1705, (), (a_taskArr))
