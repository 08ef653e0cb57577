#include "net/records/alchemy.h"

#include "net/CommandMap.h"

void addAlchemyRecords(CommandMap& map) {
    map.receives<SCMD2700>(2700);
    map.receives<SCMD2701>(2701);
}
