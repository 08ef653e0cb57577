#include "net/records/towers.h"

#include "net/CommandMap.h"

void addTowerRecords(CommandMap& map) {
    map.receives<SCMD2015>(2015);
    map.receives<SCMD2300>(2300);
    map.receives<SCMD2301>(2301);
    map.receives<SCMD2800>(2800);
    map.receives<SCMD2801>(2801);
    map.receives<SCMD2804>(2804);
    map.receives<SCMD2806>(2806);
}
