/*
 * Maps the codex's commands to records, all for receiving; no entry gives a request type.
 */
#include "net/records/codex.h"

#include "net/CommandMap.h"

const CommandRecords codexRecords{
    {1504, receives<SCMD1504>}, {3000, receives<SCMD3000>}, {3001, receives<SCMD3001>},
    {3010, receives<SCMD3010>}, {3011, receives<SCMD3011>},
};
