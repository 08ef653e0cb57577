#include "net/records/awakening.h"

#include "net/CommandMap.h"

void addAwakeningRecords(CommandMap& map) {
    map.receives<SCMD1559>(1559);
    map.receives<SCMD1560>(1560);
    map.receives<SCMD1561>(1561);
    map.sends<CCMD1559>(1559);
    map.sends<CCMD1560>(1560);
    map.sends<CCMD1565>(1565);
}
