#include "net/records/tasks.h"

#include "net/CommandMap.h"

void addTaskRecords(CommandMap& map) {
    map.receives<SCMD1704>(1704);
}
