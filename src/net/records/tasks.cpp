/*
 * Ties the task commands to their records; 1704 and 1705 list only what arrives.
 */
#include "net/records/tasks.h"

#include "net/CommandMap.h"

const CommandRecords taskRecords{
    {1700, sends<CCMD1700>, receives<SCMD1700>},
    {1701, sends<CCMD1701>, receives<SCMD1701>},
    {1703, sends<CCMD1703>, receives<SCMD1703>},
    {1704, receives<SCMD1704>},
    {1705, receives<SCMD1705>},
};
