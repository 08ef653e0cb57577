#include "net/records/settings.h"

#include "net/CommandMap.h"

void addSettingRecords(CommandMap& map) {
    map.sends<CCMD104>(104);
    map.sends<CCMD114>(114);
    map.receives<SCMD114>(114);
    map.sends<CCMD9010>(9010);
}
