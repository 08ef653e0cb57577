#include "net/records/bossRaids.h"

#include "net/CommandMap.h"

void addBossRaidRecords(CommandMap& map) {
    map.receives<SCMD2401>(2401);
    map.receives<SCMD2402>(2402);
    map.receives<SCMD2403>(2403);
    map.receives<SCMD2404>(2404);
    map.receives<SCMD2405>(2405);
    map.receives<SCMD2406>(2406);
    map.receives<SCMD1156>(1156);
    map.receives<SCMD1157>(1157);
    map.receives<SCMD1158>(1158);
    map.receives<SCMD1159>(1159);
    map.receives<SCMD1160>(1160);
    map.receives<SCMD1161>(1161);
    map.receives<SCMD1163>(1163);
    map.sends<CCMD1163>(1163);
    map.receives<SCMD2202>(2202);
    map.receives<SCMD2204>(2204);
    map.receives<SCMD2205>(2205);
    map.receives<SCMD2206>(2206);
    map.receives<SCMD2207>(2207);
}
