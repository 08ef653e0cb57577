/*
 * Ties the ranking commands to their records. 1302 to 1305 list only an answer, as their requests
 * are bare page numbers.
 */
#include "net/records/ranks.h"

#include "net/CommandMap.h"

const CommandRecords rankRecords{
    {1301, sends<CCMD1301>, receives<SCMD1301>},
    {1302, receives<SCMD1302>},
    {1303, receives<SCMD1303>},
    {1304, receives<SCMD1304>},
    {1305, receives<SCMD1305>},
    {1306, sends<CCMD1306>, receives<SCMD1306>},
    {1310, sends<CCMD1310>},
    {1311, sends<CCMD1311>, receives<SCMD1311>},
};
