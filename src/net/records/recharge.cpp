/*
 * Ties the promotion, investment and payment commands to their records, each listed in one
 * direction only.
 */
#include "net/records/recharge.h"

#include "net/CommandMap.h"

const CommandRecords rechargeRecords{
    {4102, receives<SCMD4102>}, {4103, sends<CCMD4103>}, {4104, receives<SCMD4104>}, {4212, sends<CCMD4212>},
    {4700, receives<SCMD4700>}, {4701, sends<CCMD4701>}, {4702, sends<CCMD4702>},    {4703, receives<SCMD4703>},
};
