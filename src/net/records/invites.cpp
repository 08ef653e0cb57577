#include "net/records/invites.h"

#include "net/CommandMap.h"

void addInviteRecords(CommandMap& map) {
    map.sends<CCMD108>(108);
    map.sends<CCMD109>(109);

    map.receives<SCMD107>(107);
}
