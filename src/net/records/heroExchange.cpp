/*
 * Maps the offer (1549) and the trade's result (1550) to their records.
 */
#include "net/records/heroExchange.h"

#include "net/CommandMap.h"

const CommandRecords heroExchangeRecords{
    {1549, receives<SCMD1549>},
    {1550, receives<SCMD1550>},
};
