#include "net/records/advance.h"

#include "net/CommandMap.h"

void addAdvanceRecords(CommandMap& map) {
    map.receives<SCMD1555>(1555);
    map.receives<SCMD1556>(1556);
    map.receives<SCMD1557>(1557);
}
