// The records of the task line.
// Plain values. The names of the fields decide their order on the wire: never change one.
#pragma once

#include "core/fields/record.h"

class CommandMap;
void addTaskRecords(CommandMap& map);

struct SCMD1704 {
    List<Int16> a_taskArr;
};
BOOST_DESCRIBE_STRUCT(SCMD1704, (), (a_taskArr))
