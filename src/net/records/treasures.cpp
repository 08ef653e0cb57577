/*
 * Registers five requests that all name 1200 as their answer.
 */
#include "net/records/treasures.h"

#include "net/CommandMap.h"

// 1247 shares the record of 1246, so a change to CCMD1246 alters both requests.
const CommandRecords treasureRecords{
    {1241, sends<CCMD1241>.answeredBy(1200)}, {1242, sends<CCMD1242>.answeredBy(1200)},
    {1245, sends<CCMD1245>.answeredBy(1200)}, {1246, sends<CCMD1246>.answeredBy(1200)},
    {1247, sends<CCMD1246>.answeredBy(1200)},
};
