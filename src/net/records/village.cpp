#include "net/records/village.h"

#include "net/CommandMap.h"

void addVillageRecords(CommandMap& map) {
    map.receives<SCMD5000>(5000);
    map.receives<SCMD5004>(5004);
    map.receives<SCMD5006>(5006);
    map.receives<SCMD5020>(5020);
    map.receives<SCMD5021>(5021);
    map.receives<SCMD5027>(5027);
    map.receives<SCMD5028>(5028);
    map.receives<SCMD5030>(5030);
}
