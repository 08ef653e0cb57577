#include "net/records/bossTrial.h"

#include "net/CommandMap.h"

void addBossTrialRecords(CommandMap& map) {
    map.sends<CCMD2018>(2018);

    map.receives<SCMD2005>(2005);
    map.receives<SCMD2006>(2006);
    map.receives<SCMD2007>(2007);
    map.receives<SCMD2010>(2010);
    map.receives<SCMD2018>(2018);
}
