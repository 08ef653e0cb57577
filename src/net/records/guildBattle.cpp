/*
 * Maps the guild battle's incoming commands to records; 1147 brings one fight's result, 1146 a
 * list of them.
 */
#include "net/records/guildBattle.h"

#include "net/CommandMap.h"

const CommandRecords guildBattleRecords{
    {1142, receives<SCMD1142>}, {1143, receives<SCMD1143>}, {1144, receives<SCMD1144>}, {1145, receives<SCMD1145>},
    {1146, receives<SCMD1146>}, {1147, receives<SCMD1147>}, {1148, receives<SCMD1148>},
};
