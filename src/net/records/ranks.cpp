#include "net/records/ranks.h"

#include "net/CommandMap.h"

void addRankRecords(CommandMap& map) {
    map.sends<CCMD1306>(1306);
    map.sends<CCMD1310>(1310);
    map.receives<SCMD1306>(1306);
}
