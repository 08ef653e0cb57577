/*
 * Maps the boss trial's commands to records; only 2018 has a request type, an empty one.
 */
#include "net/records/bossTrial.h"

#include "net/CommandMap.h"

const CommandRecords bossTrialRecords{
    {2005, receives<SCMD2005>},
    {2006, receives<SCMD2006>},
    {2007, receives<SCMD2007>},
    {2010, receives<SCMD2010>},
    {2018, sends<CCMD2018>, receives<SCMD2018>},
};
