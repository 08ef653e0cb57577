#include "net/records/items.h"

#include "net/CommandMap.h"

void addItemRecords(CommandMap& map) {
    map.sends<CCMD1203>(1203);

    map.receives<SCMD1200>(1200);
    map.receives<SCMD1299>(1299);
}
