#include "net/records/heroes.h"

#include "net/CommandMap.h"

void addHeroRecords(CommandMap& map) {
    map.sends<CCMD1500>(1500);
    map.sends<CCMD1518>(1518);
    map.sends<CCMD1522>(1522);

    map.receives<SCMD1500>(1500);
    map.receives<SCMD1501>(1501);
    map.receives<SCMD1502>(1502);
    map.receives<SCMD1518>(1518);
    map.receives<SCMD1522>(1522);
}
