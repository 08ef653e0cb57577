#include "net/records/mainpage.h"

#include "net/CommandMap.h"

void addMainpageRecords(CommandMap& map) {
    map.sends<CCMD1562>(1562);
    map.sends<CCMD1563>(1563);

    map.receives<SCMD1562>(1562);
    map.receives<SCMD4801>(4801);
}
