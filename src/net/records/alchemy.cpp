/*
 * Registers the two records that the gold alchemy receives.
 */
#include "net/records/alchemy.h"

#include "net/CommandMap.h"

const CommandRecords alchemyRecords{
    {2700, receives<SCMD2700>},
    {2701, receives<SCMD2701>},
};
