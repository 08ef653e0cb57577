#include "net/records/login.h"

#include "net/CommandMap.h"

void addLoginRecords(CommandMap& map) {
    map.sends<CCMD100>(100);
    map.sends<CCMD101>(101);
    map.sends<CCMD102>(102);
    map.sends<CCMD113>(113);

    map.receives<SCMD100>(100);
    map.receives<SCMD101>(101);
    map.receives<SCMD102>(102);
    map.receives<SCMD103>(103);
    map.receives<SCMD105>(105);
    map.receives<SCMD110>(110);
    map.receives<SCMD112>(112);
    map.receives<SCMD4204>(4204);
}
