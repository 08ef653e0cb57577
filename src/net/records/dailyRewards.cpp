#include "net/records/dailyRewards.h"

#include "net/CommandMap.h"

const CommandRecords dailyRewardRecords{
    {601, receivesUnasked<SCMD601>}, {602, receivesUnasked<SCMD602>},   {3900, receivesUnasked<SCMD3900>},
    {3901, receives<SCMD3901>},      {3902, receivesUnasked<SCMD3902>}, {3903, receives<SCMD3903>},
};
