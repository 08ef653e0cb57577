#include "net/records/heroes.h"

#include "net/CommandMap.h"

void addHeroRecords(CommandMap& map) {
    map.sends<CCMD1500>(1500);
    map.sends<CCMD1501>(1501);
    map.sends<CCMD1511>(1511);
    map.sends<CCMD1514>(1514);
    map.sends<CCMD1515>(1515);
    map.sends<CCMD1517>(1517);
    map.sends<CCMD1518>(1518);
    map.sends<CCMD1519>(1519);
    map.sends<CCMD1520>(1520);
    map.sends<CCMD1521>(1521);
    map.sends<CCMD1522>(1522);
    map.sends<CCMD1523>(1523);
    map.sends<CCMD1535>(1535);
    map.sends<CCMD1548>(1548);

    map.receives<SCMD1500>(1500);
    map.receives<SCMD1501>(1501);
    map.receives<SCMD1502>(1502);
    map.receives<SCMD1511>(1511);
    map.receives<SCMD1514>(1514);
    map.receives<SCMD1517>(1517);
    map.receives<SCMD1518>(1518);
    map.receives<SCMD1519>(1519);
    map.receives<SCMD1520>(1520);
    map.receives<SCMD1522>(1522);
    map.receives<SCMD1523>(1523);
    map.receives<SCMD1526>(1526);
    map.receives<SCMD1540>(1540);
}
