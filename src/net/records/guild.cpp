#include "net/records/guild.h"

#include "net/CommandMap.h"

void addGuildRecords(CommandMap& map) {
    map.sends<CCMD1120>(1120);
    map.sends<CCMD1121>(1121);
    map.sends<CCMD1122>(1122);
    map.sends<CCMD1123>(1123);
    map.sends<CCMD1124>(1124);
    map.sends<CCMD1125>(1125);
    map.sends<CCMD1134>(1134);
    map.sends<CCMD1135>(1135);
    map.sends<CCMD1150>(1150);
    map.sends<CCMD1152>(1152);
    map.sends<CCMD1153>(1153);
    map.sends<CCMD1154>(1154);
    map.sends<CCMD1155>(1155);
    map.sends<CCMD1164>(1164);
    map.sends<CCMD1165>(1165);
    map.receives<SCMD1100>(1100);
    map.receives<SCMD1110>(1110);
    map.receives<SCMD1120>(1120);
    map.receives<SCMD1123>(1123);
    map.receives<SCMD1130>(1130);
    map.receives<SCMD1131>(1131);
    map.receives<SCMD1132>(1132);
    map.receives<SCMD1133>(1133);
    map.receives<SCMD1134>(1134);
    map.receives<SCMD1135>(1135);
    map.receives<SCMD1151>(1151);
    map.receives<SCMD1152>(1152);
    map.receives<SCMD1154>(1154);
    map.receives<SCMD1155>(1155);
    map.receives<SCMD1164>(1164);
    map.receives<SCMD1165>(1165);
}
