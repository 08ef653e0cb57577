#include "net/records/achievements.h"

#include "net/CommandMap.h"

void addAchievementRecords(CommandMap& map) {
    map.receives<SCMD2900>(2900);
    map.receives<SCMD2901>(2901);
    map.receives<SCMD2902>(2902);
    map.receives<SCMD2903>(2903);
}
