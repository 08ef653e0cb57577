#include "net/records/login.h"

#include "net/CommandMap.h"

void addLoginRecords(CommandMap& map) {
    map.sends<CCMD100>(100);
    map.sends<CCMD101>(101);

    map.receives<SCMD100>(100);
    map.receives<SCMD101>(101);
    map.receives<SCMD103>(103);
    map.receives<SCMD105>(105);
}
