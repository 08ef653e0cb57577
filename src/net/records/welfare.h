// The records by which the server announces its timed activities.
// Plain values. The names of the fields decide their order on the wire: never change one.
#pragma once

#include "core/fields/record.h"

class CommandMap;
void addWelfareRecords(CommandMap& map);

// Alone it is command 4201. The times are server seconds.
struct SCMD42Activity {
    Int16 a_id;
    int b_endTime = 0;
    Int8 c_isShow, d_isShowTips;
    int e_prepareTime = 0;
};
BOOST_DESCRIBE_STRUCT(SCMD42Activity, (), (a_id, b_endTime, c_isShow, d_isShowTips, e_prepareTime))

struct SCMD4200 {
    List<SCMD42Activity> a_activities;
};
BOOST_DESCRIBE_STRUCT(SCMD4200, (), (a_activities))

struct SCMD4202 {
    Int16 a_id;
};
BOOST_DESCRIBE_STRUCT(SCMD4202, (), (a_id))
