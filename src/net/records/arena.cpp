#include "net/records/arena.h"

#include "net/CommandMap.h"

void addArenaRecords(CommandMap& map) {
    map.receives<SCMD5100>(5100);
    map.receives<SCMD5101>(5101);
    map.receives<SCMD5102>(5102);
    map.receives<SCMD5103>(5103);
    map.receives<SCMD5104>(5104);
    map.receives<SCMD5105>(5105);
    map.receives<SCMD5106>(5106);
    map.receives<SCMD5107>(5107);
    map.sends<CCMD5105>(5105);
    map.sends<CCMD5106>(5106);
}
