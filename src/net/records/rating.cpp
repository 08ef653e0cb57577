#include "net/records/rating.h"

#include "net/CommandMap.h"

void addRatingRecords(CommandMap& map) {
    map.sends<CCMD4205>(4205);
    map.sends<CCMD4206>(4206);

    map.receives<SCMD4206>(4206);
}
