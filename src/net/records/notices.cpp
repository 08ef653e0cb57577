#include "net/records/notices.h"

#include "net/CommandMap.h"

void addNoticeRecords(CommandMap& map) {
    map.receives<SCMD9002>(9002);
}
