/*
 * Maps the boss tower's commands to record types; 5302 has no receiving side.
 */
#include "net/records/bossTower.h"

#include "net/CommandMap.h"

const CommandRecords bossTowerRecords{
    {5300, sends<CCMD5300>, receives<SCMD5300>},
    {5301, sends<CCMD5301>, receives<SCMD5301>},
    {5302, sends<CCMD5302>},
};
