#include "net/records/trade.h"

#include "net/CommandMap.h"

void addTradeRecords(CommandMap& map) {
    map.sends<CCMD2600>(2600);
    map.sends<CCMD2601>(2601);
    map.sends<CCMD2602>(2602);
    map.receives<SCMD2600>(2600);
}
