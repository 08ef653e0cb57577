#include "net/records/rankingRaces.h"

#include "net/CommandMap.h"

void addRankingRaceRecords(CommandMap& map) {
    map.sends<CCMD4600>(4600);
    map.sends<CCMD4601>(4601);
    map.sends<CCMD4602>(4602);
    map.sends<CCMD4603>(4603);

    map.receives<SCMD4600>(4600);
    map.receives<SCMD4601>(4601);
    map.receives<SCMD4602>(4602);
    map.receives<SCMD4603>(4603);
}
