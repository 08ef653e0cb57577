/*
 * Maps the replies for activeness (601, 602) and for sign-in and card draw (3900 to 3903) to
 * records.
 */
#include "net/records/dailyRewards.h"

#include "net/CommandMap.h"

const CommandRecords dailyRewardRecords{
    {601, receives<SCMD601>},   {602, receives<SCMD602>},   {3900, receives<SCMD3900>},
    {3901, receives<SCMD3901>}, {3902, receives<SCMD3902>}, {3903, receives<SCMD3903>},
};
