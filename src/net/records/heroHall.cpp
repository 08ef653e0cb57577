#include "net/records/heroHall.h"

#include "net/CommandMap.h"

void addHeroHallRecords(CommandMap& map) {
    map.receives<SCMD4900>(4900);
    map.receives<SCMD4901>(4901);
    map.receives<SCMD4902>(4902);
    map.receives<SCMD4905>(4905);
    map.receives<SCMD4906>(4906);
    map.receives<SCMD4907>(4907);
    map.receives<SCMD4908>(4908);
    map.receives<SCMD4910>(4910);
    map.receives<SCMD4911>(4911);
    map.receives<SCMD4913>(4913);
    map.receives<SCMD4915>(4915);
    map.receives<SCMD4916>(4916);
    map.receives<SCMD4917>(4917);
}
