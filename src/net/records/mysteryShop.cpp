/*
 * Binds the mystery shop commands; 1232 and 1234 send the same record, but 1232 is answered by
 * 1200.
 */
#include "net/records/mysteryShop.h"

#include "net/CommandMap.h"

const CommandRecords mysteryShopRecords{
    {1231, receives<SCMD1231>},
    {1232, sends<CCMD1232>.answeredBy(1200), receives<SCMD1232>},
    {1233, receives<SCMD1233>},
    {1234, sends<CCMD1232>, receives<SCMD1234>},
    {1249, sends<CCMD1249>, receives<SCMD1249>},
};
