/*
 * Ties the guild's command numbers to record types by direction: some are only sent, some only
 * received, and some have a type for each way.
 */
#include "net/records/guild.h"

#include "net/CommandMap.h"

// 1131 brings one feed record and 1130 a list of the same type, so changing SCMD1131 alters both
// layouts.
const CommandRecords guildRecords{
    {1100, receives<SCMD1100>},
    {1110, receives<SCMD1110>},
    {1120, sends<CCMD1120>, receives<SCMD1120>},
    {1121, sends<CCMD1121>},
    {1122, sends<CCMD1122>},
    {1123, sends<CCMD1123>, receives<SCMD1123>},
    {1124, sends<CCMD1124>},
    {1125, sends<CCMD1125>},
    {1130, receives<SCMD1130>},
    {1131, receives<SCMD1131>},
    {1132, receives<SCMD1132>},
    {1133, receives<SCMD1133>},
    {1134, sends<CCMD1134>, receives<SCMD1134>},
    {1135, sends<CCMD1135>, receives<SCMD1135>},
    {1150, sends<CCMD1150>},
    {1151, receives<SCMD1151>},
    {1152, sends<CCMD1152>, receives<SCMD1152>},
    {1153, sends<CCMD1153>},
    {1154, sends<CCMD1154>, receives<SCMD1154>},
    {1155, sends<CCMD1155>, receives<SCMD1155>},
    {1164, sends<CCMD1164>, receives<SCMD1164>},
    {1165, sends<CCMD1165>, receives<SCMD1165>},
};
