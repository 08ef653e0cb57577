#include "net/records/cheats.h"

#include "net/CommandMap.h"
#include "net/records/towers.h"

const CommandRecords cheatRecords{
    {2801, sends<CCMD2801>, receives<SCMD2801>}, // what comes is the towers'
};
