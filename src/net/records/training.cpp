#include "net/records/training.h"

#include "net/CommandMap.h"

void addTrainingRecords(CommandMap& map) {
    map.sends<CCMD1541>(1541);
    map.sends<SCMD1564>(1564);

    map.receives<SCMD1564>(1564);
}
