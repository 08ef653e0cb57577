#include "net/records/bossTower.h"

#include "net/CommandMap.h"

void addBossTowerRecords(CommandMap& map) {
    map.sends<CCMD5300>(5300);
    map.sends<CCMD5301>(5301);
    map.sends<CCMD5302>(5302);

    map.receives<SCMD5300>(5300);
    map.receives<SCMD5301>(5301);
}
