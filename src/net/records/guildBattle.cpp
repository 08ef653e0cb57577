#include "net/records/guildBattle.h"

#include "net/CommandMap.h"

void addGuildBattleRecords(CommandMap& map) {
    map.receives<SCMD1142>(1142);
    map.receives<SCMD1143>(1143);
    map.receives<SCMD1144>(1144);
    map.receives<SCMD1145>(1145);
    map.receives<SCMD1146>(1146);
    map.receives<SCMD1147>(1147);
    map.receives<SCMD1148>(1148);
}
