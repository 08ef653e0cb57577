#include "net/records/dailyRewards.h"

#include "net/CommandMap.h"

void addDailyRewardRecords(CommandMap& map) {
    map.receives<SCMD601>(601);
    map.receives<SCMD602>(602);
    map.receives<SCMD3900>(3900);
    map.receives<SCMD3901>(3901);
    map.receives<SCMD3902>(3902);
    map.receives<SCMD3903>(3903);
}
