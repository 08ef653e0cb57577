#include "net/records/welfare.h"

#include "net/CommandMap.h"

void addWelfareRecords(CommandMap& map) {
    map.receives<SCMD4200>(4200);
    map.receives<SCMD42Activity>(4201);
    map.receives<SCMD4202>(4202);
}
