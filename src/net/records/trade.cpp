/*
 * Registers the listing query with its reply, and two requests that name no reply.
 */
#include "net/records/trade.h"

#include "net/CommandMap.h"

const CommandRecords tradeRecords{
    {2600, sends<CCMD2600>, receives<SCMD2600>},
    {2601, sends<CCMD2601>},
    {2602, sends<CCMD2602>},
};
