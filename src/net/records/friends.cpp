/*
 * Maps the friend commands to the records they arrive as; no entry gives a request type.
 */
#include "net/records/friends.h"

#include "net/CommandMap.h"

// 1805 brings a single SCMDFriendVo, the row type that 1800 lists, so changing it alters both
// layouts.
const CommandRecords friendRecords{
    {1800, receives<SCMD1800>}, {1801, receives<SCMDFriendInfo>}, {1802, receives<SCMD1802>},
    {1803, receives<SCMD1803>}, {1804, receives<SCMD1804>},       {1805, receives<SCMDFriendVo>},
    {1806, receives<SCMD1806>}, {1807, receives<SCMD1807>},       {1808, receives<SCMD1808>},
    {1809, receives<SCMD1809>},
};
