#include "net/records/cave.h"

#include "net/CommandMap.h"

void addCaveRecords(CommandMap& map) {
    map.receives<SCMD5200>(5200);
    map.receives<SCMD5201>(5201);
    map.sends<CCMD5202>(5202);
    map.receives<SCMD5206>(5206);
    map.receives<SCMD5207>(5207);
}
