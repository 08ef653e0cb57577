#include "net/records/stages.h"

#include "net/CommandMap.h"

void addStageRecords(CommandMap& map) {
    map.sends<CCMD2008>(2008);

    map.receives<SCMD2001>(2001);
    map.receives<SCMD2008>(2008);
    map.receives<SCMD2011>(2011);
    map.receives<SCMD2012>(2012);
    map.receives<SCMD2013>(2013);
}
