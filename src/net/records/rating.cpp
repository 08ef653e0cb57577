/*
 * Ties the two rating commands to their records; 4205 lists no answer.
 */
#include "net/records/rating.h"

#include "net/CommandMap.h"

const CommandRecords ratingRecords{
    {4205, sends<CCMD4205>},
    {4206, sends<CCMD4206>, receives<SCMD4206>},
};
