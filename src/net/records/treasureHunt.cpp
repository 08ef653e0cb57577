/*
 * Registers 5400 as incoming only and 5404 as outgoing only.
 */
#include "net/records/treasureHunt.h"

#include "net/CommandMap.h"

const CommandRecords treasureHuntRecords{
    {5400, receives<SCMD5400>},
    {5404, sends<CCMD5404>},
};
