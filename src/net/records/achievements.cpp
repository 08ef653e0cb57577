/*
 * Registers the achievement commands 2900 to 2903, which are all received.
 */
#include "net/records/achievements.h"

#include "net/CommandMap.h"

const CommandRecords achievementRecords{
    {2900, receives<SCMD2900>},
    {2901, receives<SCMD2901>},
    {2902, receives<SCMD2902>},
    {2903, receives<SCMD2903>},
};
