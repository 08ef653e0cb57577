/*
 * Registers the commands of three kinds of bosses. Each receives a record, and only 1163 names one
 * to send as well. A request 2205 counts as answered by 2003, which is not in this table, though
 * 2205 brings a record too.
 */
#include "net/records/bossRaids.h"

#include "net/CommandMap.h"

const CommandRecords bossRaidRecords{
    {1156, receives<SCMD1156>},
    {1157, receives<SCMD1157>},
    {1158, receives<SCMD1158>},
    {1159, receives<SCMD1159>},
    {1160, receives<SCMD1160>},
    {1161, receives<SCMD1161>},
    {1163, sends<CCMD1163>, receives<SCMD1163>},
    {2202, receives<SCMD2202>},
    {2204, receives<SCMD2204>},
    {2205, answeredBy(2003), receives<SCMD2205>},
    {2206, receives<SCMD2206>},
    {2207, receives<SCMD2207>},
    {2401, receives<SCMD2401>},
    {2402, receives<SCMD2402>},
    {2403, receives<SCMD2403>},
    {2404, receives<SCMD2404>},
    {2405, receives<SCMD2405>},
    {2406, receives<SCMD2406>},
};
