#include "net/records/notices.h"

#include "net/CommandMap.h"

void addNoticeRecords(CommandMap& map) {
    map.sends<CCMD9005>(9005);
    map.sends<CCMD9006>(9006);

    map.receives<SCMD4300>(4300);
    map.receives<SCMD4301>(4301);
    map.receives<SCMD9002>(9002);
    map.receives<SCMD9003>(9003);
    map.receives<SCMD9004>(9004);
    map.receives<SCMD9005>(9005);
    map.receives<SCMD9011>(9011);
}
