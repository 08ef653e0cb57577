#include "net/records/mysteryShop.h"

#include "net/CommandMap.h"

void addMysteryShopRecords(CommandMap& map) {
    map.sends<CCMD1232>(1232);
    map.sends<CCMD1232>(1234);
    map.sends<CCMD1249>(1249);

    map.receives<SCMD1231>(1231);
    map.receives<SCMD1232>(1232);
    map.receives<SCMD1233>(1233);
    map.receives<SCMD1234>(1234);
    map.receives<SCMD1249>(1249);
}
