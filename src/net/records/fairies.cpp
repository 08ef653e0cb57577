#include "net/records/fairies.h"

#include "net/CommandMap.h"

void addFairyRecords(CommandMap& map) {
    map.receives<SCMD4500>(4500);
    map.receives<SCMD4501>(4501);
    map.sends<CCMD4501>(4501);
    map.sends<CCMD4502>(4502);
}
