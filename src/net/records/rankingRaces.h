// The records of the ranking races.
// Plain values. The names of the fields decide their order on the wire: never change one.
#pragma once

#include "core/fields/record.h"

class CommandMap;
void addRankingRaceRecords(CommandMap& map);

struct CCMD4601 {};
BOOST_DESCRIBE_STRUCT(CCMD4601, (), ())

struct SCMD4601 {
    Int16 a_prizedNum; // that can be claimed
};
BOOST_DESCRIBE_STRUCT(SCMD4601, (), (a_prizedNum))
