/*
 * Registers the cheat request as send-only, so this table claims no 2801 reply.
 */
#include "net/records/cheats.h"

#include "net/CommandMap.h"

const CommandRecords cheatRecords{
    {2801, sends<CCMD2801>},
};
