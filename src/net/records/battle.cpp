#include "net/records/battle.h"

#include "net/CommandMap.h"

void addBattleRecords(CommandMap& map) {
    map.sends<CCMD2100>(2100);
    map.sends<CCMD2101>(2101);

    map.receives<SCMD2100>(2100);
}
