#include "net/records/mail.h"

#include "net/CommandMap.h"

void addMailRecords(CommandMap& map) {
    map.sends<CCMD1400>(1400);
    map.receives<SCMD1400>(1400);
    map.receives<SCMD1402>(1402);
    map.receives<SCMD1406>(1406);
    map.receives<SCMD1407>(1407);
}
