#include "net/records/tasks.h"

#include "net/CommandMap.h"

void addTaskRecords(CommandMap& map) {
    map.sends<CCMD1700>(1700);
    map.sends<CCMD1701>(1701);
    map.sends<CCMD1703>(1703);

    map.receives<SCMD1700>(1700);
    map.receives<SCMD1701>(1701);
    map.receives<SCMD1703>(1703);
    map.receives<SCMD1704>(1704);
    map.receives<SCMD1705>(1705);
}
