#include "net/records/items.h"

#include "net/CommandMap.h"

void addItemRecords(CommandMap& map) {
    map.sends<CCMD1200>(1200);
    map.sends<CCMD1203>(1203);
    map.sends<CCMD1204>(1204);
    map.sends<CCMD1205>(1205);
    map.sends<CCMD1211>(1211);
    map.sends<CCMD1212>(1212);
    map.sends<CCMD1213>(1213);
    map.sends<CCMD1214>(1214);
    map.sends<CCMD1215>(1215);
    map.sends<CCMD1216>(1216);
    map.sends<CCMD1230>(1230);
    map.sends<CCMD1298>(1298);

    map.receives<SCMD1200>(1200);
    map.receives<SCMD1201>(1201);
    map.receives<SCMD1202>(1202);
    map.receives<SCMD1210>(1210);
    map.receives<SCMD1211>(1211);
    map.receives<SCMD1213>(1213);
    map.receives<SCMD1215>(1215);
    map.receives<SCMD1216>(1216);
    map.receives<SCMD1298>(1298);
    map.receives<SCMD1299>(1299);
}
