#include "net/records/treasures.h"

#include "net/CommandMap.h"

void addTreasureRecords(CommandMap& map) {
    map.sends<CCMD1241>(1241);
    map.sends<CCMD1242>(1242);
    map.sends<CCMD1245>(1245);
    map.sends<CCMD1246>(1246);
    map.sends<CCMD1246>(1247);
}
