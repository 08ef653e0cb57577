#include "net/records/teamBattles.h"

#include "net/CommandMap.h"

void addTeamBattleRecords(CommandMap& map) {
    map.receives<SCMD5502>(5502);
    map.receives<SCMD5503>(5503);
    map.receives<SCMD5504>(5504);
    map.receives<SCMD5506>(5506);
    map.receives<SCMD5507>(5507);
    map.receives<SCMD5508>(5508);
    map.receives<SCMD5509>(5509);
    map.receives<SCMD5510>(5510);
    map.receives<SCMD5511>(5511);
    map.receives<SCMD5512>(5512);
    map.receives<SCMD5513>(5513);
    map.receives<SCMD5514>(5514);
    map.receives<SCMD5515>(5515);
}
