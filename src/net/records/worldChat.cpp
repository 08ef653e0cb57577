#include "net/records/worldChat.h"

#include "net/CommandMap.h"

void addWorldChatRecords(CommandMap& map) {
    map.sends<CCMD4402>(4402);
    map.receives<SCMD4400>(4400);
    map.receives<SCMD4401>(4401);
}
