/*
 * Binds the bag, equipment and reward commands to their records, for sending, receiving or both.
 * 1230 has no record of its own to receive: answeredBy(1200) names the item list as its reply.
 */
#include "net/records/items.h"

#include "net/CommandMap.h"

const CommandRecords itemRecords{
    {1200, sends<CCMD1200>, receives<SCMD1200>},
    {1201, receives<SCMD1201>},
    {1202, receives<SCMD1202>},
    {1203, sends<CCMD1203>},
    {1204, sends<CCMD1204>},
    {1205, sends<CCMD1205>},
    {1210, receives<SCMD1210>},
    {1211, sends<CCMD1211>, receives<SCMD1211>},
    {1212, sends<CCMD1212>},
    {1213, sends<CCMD1213>, receives<SCMD1213>},
    {1214, sends<CCMD1214>},
    {1215, sends<CCMD1215>, receives<SCMD1215>},
    {1216, sends<CCMD1216>, receives<SCMD1216>},
    {1230, sends<CCMD1230>.answeredBy(1200)},
    {1298, sends<CCMD1298>, receives<SCMD1298>},
    {1299, receives<SCMD1299>},
};
