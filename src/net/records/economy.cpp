/*
 * Maps currency and energy commands to records; only 2500 has a request type, and 2503 arrives
 * without fields.
 */
#include "net/records/economy.h"

#include "net/CommandMap.h"

const CommandRecords economyRecords{
    {2500, sends<CCMD2500>, receives<SCMD2500>},
    {2501, receives<SCMD2501>},
    {2502, receives<SCMD2502>},
    {2503, receives<SCMD2503>},
    {2504, receives<SCMD2504>},
};
