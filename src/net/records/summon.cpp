#include "net/records/summon.h"

#include "net/CommandMap.h"

void addSummonRecords(CommandMap& map) {
    map.receives<SCMD1527>(1527);
    map.receives<SCMD1528>(1528);
    map.receives<SCMD1542>(1542);
}
