#include "net/records/friends.h"

#include "net/CommandMap.h"

void addFriendRecords(CommandMap& map) {
    map.receives<SCMD1800>(1800);
    map.receives<SCMDFriendInfo>(1801);
    map.receives<SCMD1802>(1802);
    map.receives<SCMD1803>(1803);
    map.receives<SCMD1804>(1804);
    map.receives<SCMDFriendVo>(1805);
    map.receives<SCMD1806>(1806);
    map.receives<SCMD1807>(1807);
    map.receives<SCMD1808>(1808);
    map.receives<SCMD1809>(1809);
}
