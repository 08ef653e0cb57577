#include "net/records/cheats.h"

#include "net/CommandMap.h"

void addCheatRecords(CommandMap& map) {
    map.sends<CCMD2801>(2801);
}
