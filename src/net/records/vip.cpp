#include "net/records/vip.h"

#include "net/CommandMap.h"

void addVipRecords(CommandMap& map) {
    map.receives<SCMD500>(500);
    map.receives<SCMD501>(501);
    map.sends<CCMD503>(503);
    map.receives<SCMD504>(504);
}
