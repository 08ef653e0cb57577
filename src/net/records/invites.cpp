/*
 * Binds 107 to a received record, 108 and 109 to sent ones.
 */
#include "net/records/invites.h"

#include "net/CommandMap.h"

const CommandRecords inviteRecords{
    {107, receives<SCMD107>},
    {108, sends<CCMD108>},
    {109, sends<CCMD109>},
};
