/*
 * Registers the older copy records for receiving; none of these commands is sent.
 */
#include "net/records/oldCopies.h"

#include "net/CommandMap.h"

const CommandRecords oldCopyRecords{
    {200, receives<SCMD200>}, {201, receives<SCMD201>}, {203, receives<SCMD203>},
    {204, receives<SCMD204>}, {206, receives<SCMD206>}, {207, receives<SCMD207>},
};
