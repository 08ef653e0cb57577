#include "net/records/recharge.h"

#include "net/CommandMap.h"

void addRechargeRecords(CommandMap& map) {
    map.receives<SCMD4102>(4102);
    map.sends<CCMD4103>(4103);
    map.receives<SCMD4104>(4104);
    map.sends<CCMD4212>(4212);
    map.receives<SCMD4700>(4700);
    map.sends<CCMD4701>(4701);
    map.sends<CCMD4702>(4702);
    map.receives<SCMD4703>(4703);
}
