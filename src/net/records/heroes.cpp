/*
 * Binds the hero command numbers to the records that travel under them. 1501, 1502, 1526 and 1540
 * are registered for receiving only, while 1515, 1521, 1535 and 1548 are registered for sending
 * only.
 */
#include "net/records/heroes.h"

#include "net/CommandMap.h"

const CommandRecords heroRecords{
    {1500, sends<CCMD1500>, receives<SCMD1500>},
    {1501, receives<SCMD1501>},
    {1502, receives<SCMD1502>},
    {1511, sends<CCMD1511>, receives<SCMD1511>},
    {1514, sends<CCMD1514>, receives<SCMD1514>},
    {1515, sends<CCMD1515>},
    {1517, sends<CCMD1517>, receives<SCMD1517>},
    {1518, sends<CCMD1518>, receives<SCMD1518>},
    {1519, sends<CCMD1519>, receives<SCMD1519>},
    {1520, sends<CCMD1520>, receives<SCMD1520>},
    {1521, sends<CCMD1521>},
    {1522, sends<CCMD1522>, receives<SCMD1522>},
    {1523, sends<CCMD1523>, receives<SCMD1523>},
    {1526, receives<SCMD1526>},
    {1535, sends<CCMD1535>},
    {1540, receives<SCMD1540>},
    {1548, sends<CCMD1548>},
};
