#include "net/records/titles.h"

#include "net/CommandMap.h"

void addTitleRecords(CommandMap& map) {
    map.sends<CCMD4800>(4800);
    map.sends<CCMD4803>(4803);
    map.receives<SCMD4800>(4800);
    map.receives<SCMD4803>(4803);
}
