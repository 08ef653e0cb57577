#include "net/records/treasures.h"

#include "net/CommandMap.h"

const CommandRecords treasureRecords{
    {1241, sends<CCMD1241>}, {1242, sends<CCMD1242>}, {1245, sends<CCMD1245>},
    {1246, sends<CCMD1246>}, {1247, sends<CCMD1246>},
};
