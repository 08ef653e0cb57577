#include "net/records/oldCopies.h"

#include "net/CommandMap.h"

void addOldCopyRecords(CommandMap& map) {
    map.receives<SCMD200>(200);
    map.receives<SCMD201>(201);
    map.receives<SCMD203>(203);
    map.receives<SCMD204>(204);
    map.receives<SCMD206>(206);
    map.receives<SCMD207>(207);
}
