#include "net/records/run.h"

#include "net/CommandMap.h"

void addRunRecords(CommandMap& map) {
    map.sends<CCMD20000>(2000);
    map.sends<CCMD2003>(2003);
    map.sends<CCMD2009>(2009);

    map.receives<SCMD20000>(2000);
    map.receives<SCMD2002>(2002);
    map.receives<SCMD2003>(2003);
    map.receives<SCMD2201>(2201);
}
