#include "net/records/rankingRaces.h"

#include "net/CommandMap.h"

void addRankingRaceRecords(CommandMap& map) {
    map.sends<CCMD4601>(4601);
    map.receives<SCMD4601>(4601);
}
