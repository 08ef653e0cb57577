#include "net/records/rob.h"

#include "net/CommandMap.h"

void addRobRecords(CommandMap& map) {
    map.receives<SCMD1900>(1900);
    map.receives<SCMD1901>(1901);
    map.receives<SCMD1902>(1902);
    map.receives<SCMD1903>(1903);
    map.receives<SCMD1904>(1904);
    map.receives<SCMD1906>(1906);
    map.receives<SCMD1904Node>(1907);
}
