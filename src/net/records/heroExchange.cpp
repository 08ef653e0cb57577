#include "net/records/heroExchange.h"

#include "net/CommandMap.h"

void addHeroExchangeRecords(CommandMap& map) {
    map.receives<SCMD1549>(1549);
    map.receives<SCMD1550>(1550);
}
