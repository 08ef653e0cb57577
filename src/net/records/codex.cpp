#include "net/records/codex.h"

#include "net/CommandMap.h"

void addCodexRecords(CommandMap& map) {
    map.receives<SCMD1504>(1504);
    map.receives<SCMD3000>(3000);
    map.receives<SCMD3001>(3001);
    map.receives<SCMD3010>(3010);
    map.receives<SCMD3011>(3011);
}
