#include "net/records/skills.h"

#include "net/CommandMap.h"

void addSkillRecords(CommandMap& map) {
    map.receives<SCMD1544>(1544);
}
