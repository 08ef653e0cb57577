#include "net/records/treasureHunt.h"

#include "net/CommandMap.h"

void addTreasureHuntRecords(CommandMap& map) {
    map.receives<SCMD5400>(5400);
    map.sends<CCMD5404>(5404);
}
