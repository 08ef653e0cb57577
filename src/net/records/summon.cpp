/*
 * Ties three summon commands to their received records; none lists a request.
 */
#include "net/records/summon.h"

#include "net/CommandMap.h"

const CommandRecords summonRecords{
    {1527, receives<SCMD1527>},
    {1528, receives<SCMD1528>},
    {1542, receives<SCMD1542>},
};
