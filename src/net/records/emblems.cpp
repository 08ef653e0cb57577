/*
 * Maps emblem and gem commands to records; 1221 and 1224 name 1200 as their answer instead of a
 * receive type.
 */
#include "net/records/emblems.h"

#include "net/CommandMap.h"

const CommandRecords emblemRecords{
    {1221, answeredBy(1200)},
    {1222, sends<CCMD1222>, receives<SCMD1222>},
    {1224, sends<CCMD1224>.answeredBy(1200)},
    {1524, sends<CCMD1524>},
    {1525, sends<CCMD1525>},
};
