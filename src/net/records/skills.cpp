#include "net/records/skills.h"

#include "net/CommandMap.h"

void addSkillRecords(CommandMap& map) {
    map.receives<SCMD1530>(1530);
    map.receives<SCMD1544>(1544);
    map.sends<CCMD1536>(1536);
    map.sends<CCMD1537>(1537);
    map.sends<CCMD1545>(1545);
    map.sends<CCMD1546>(1546);
}
