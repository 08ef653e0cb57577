// The records of the boss trial. Commands 2005, 2010 and 2018 are asked without a body.
// Plain values. The names of the fields decide their order on the wire: never change one.
#pragma once

#include "core/fields/record.h"

namespace BossTestCmd {

constexpr int bossUpdateCmd = 2005, bossOpenCmd = 2006, bossWarUpdateCmd = 2007, isOpenNewCmd = 2010, beatenCmd = 2018;

} // namespace BossTestCmd

// A boss that has opened.
struct SCMD2006 {
    Int16 a_bossId;
};
BOOST_DESCRIBE_STRUCT(SCMD2006, (), (a_bossId))

struct SCMD2005 {
    Int32 a_times;
    Int32 b_totalTimes; // -1: no limit
    Int32 c_freeTimes;
    Int32 d_consume;
    List<SCMD2006> e_bossList;
    Int32 f_tiLi;
};
BOOST_DESCRIBE_STRUCT(SCMD2005, (), (a_times, b_totalTimes, c_freeTimes, d_consume, e_bossList, f_tiLi))

// The counters after a change.
struct SCMD2007 {
    Int16 a_times;
    Int16 b_total_times;
    Int16 c_free_times;
    Int32 d_consume;
    Int32 e_tiLi;
};
BOOST_DESCRIBE_STRUCT(SCMD2007, (), (a_times, b_total_times, c_free_times, d_consume, e_tiLi))

struct SCMD2010 {
    Int8 a_flag;
};
BOOST_DESCRIBE_STRUCT(SCMD2010, (), (a_flag))

struct CCMD2018 {};
BOOST_DESCRIBE_STRUCT(CCMD2018, (), ())

struct SCMD2018Info {
    Int32 a_bossId;
};
BOOST_DESCRIBE_STRUCT(SCMD2018Info, (), (a_bossId))

// The bosses that have been beaten.
struct SCMD2018 {
    List<SCMD2018Info> a_hasPassTest;
};
BOOST_DESCRIBE_STRUCT(SCMD2018, (), (a_hasPassTest))
