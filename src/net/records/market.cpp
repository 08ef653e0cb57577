#include "net/records/market.h"

#include "net/CommandMap.h"

void addMarketRecords(CommandMap& map) {
    map.sends<CCMD1243>(1243);
    map.sends<CCMD1248>(1248);

    map.receives<SCMD1243>(1243);
    map.receives<SCMD1248>(1248);
}
