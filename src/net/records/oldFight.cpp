#include "net/records/oldFight.h"

#include "net/CommandMap.h"

void addOldFightRecords(CommandMap& map) {
    map.receives<SCMD300>(300);
    map.receives<SCMD301>(301);
}
