/*
 * Registers the battle's commands; the orders sent as 2101 are answered by 2100.
 */
#include "net/records/battle.h"

#include "net/CommandMap.h"

const CommandRecords battleRecords{
    {2100, sends<CCMD2100>, receives<SCMD2100>},
    {2101, sends<CCMD2101>.answeredBy(2100)},
};
