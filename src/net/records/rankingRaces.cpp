/*
 * Ties commands 4600 to 4603 to their records, each with one sent and one received.
 */
#include "net/records/rankingRaces.h"

#include "net/CommandMap.h"

const CommandRecords rankingRaceRecords{
    {4600, sends<CCMD4600>, receives<SCMD4600>},
    {4601, sends<CCMD4601>, receives<SCMD4601>},
    {4602, sends<CCMD4602>, receives<SCMD4602>},
    {4603, sends<CCMD4603>, receives<SCMD4603>},
};
