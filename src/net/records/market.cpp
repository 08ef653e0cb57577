/*
 * Binds both market commands to a request and an answer record.
 */
#include "net/records/market.h"

#include "net/CommandMap.h"

const CommandRecords marketRecords{
    {1243, sends<CCMD1243>, receives<SCMD1243>},
    {1248, sends<CCMD1248>, receives<SCMD1248>},
};
