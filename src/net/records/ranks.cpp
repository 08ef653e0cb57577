#include "net/records/ranks.h"

#include "net/CommandMap.h"

void addRankRecords(CommandMap& map) {
    map.sends<CCMD1301>(1301);
    map.sends<CCMD1306>(1306);
    map.sends<CCMD1310>(1310);
    map.sends<CCMD1311>(1311);
    map.receives<SCMD1301>(1301);
    map.receives<SCMD1302>(1302);
    map.receives<SCMD1303>(1303);
    map.receives<SCMD1304>(1304);
    map.receives<SCMD1305>(1305);
    map.receives<SCMD1306>(1306);
    map.receives<SCMD1311>(1311);
}
