#include "net/records/emblems.h"

#include "net/CommandMap.h"

void addEmblemRecords(CommandMap& map) {
    map.sends<CCMD1222>(1222);
    map.sends<CCMD1224>(1224);
    map.sends<CCMD1524>(1524);
    map.sends<CCMD1525>(1525);

    map.receives<SCMD1222>(1222);
}
