#include "net/records/story.h"

#include "net/CommandMap.h"

void addStoryRecords(CommandMap& map) {
    map.receives<SCMD3300>(3300);
    map.receives<SCMD3301>(3301);
    map.receives<SCMD3302>(3302);
    map.receives<SCMD3303>(3303);
}
