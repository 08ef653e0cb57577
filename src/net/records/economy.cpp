#include "net/records/economy.h"

#include "net/CommandMap.h"

void addEconomyRecords(CommandMap& map) {
    map.sends<CCMD2500>(2500);

    map.receives<SCMD2500>(2500);
    map.receives<SCMD2501>(2501);
    map.receives<SCMD2502>(2502);
    map.receives<SCMD2503>(2503);
    map.receives<SCMD2504>(2504);
}
