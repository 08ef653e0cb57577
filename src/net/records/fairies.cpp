/*
 * Maps the fairy commands to records; only 4501 has both a request and a reply type.
 */
#include "net/records/fairies.h"

#include "net/CommandMap.h"

const CommandRecords fairyRecords{
    {4500, receives<SCMD4500>},
    {4501, sends<CCMD4501>, receives<SCMD4501>},
    {4502, sends<CCMD4502>.answeredBy(1200)},
};
