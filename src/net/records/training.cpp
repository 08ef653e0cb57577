/*
 * Registers two requests: 1541 names 1500 as its answer, while 1564 uses one record both ways.
 */
#include "net/records/training.h"

#include "net/CommandMap.h"

const CommandRecords trainingRecords{
    {1541, sends<CCMD1541>.answeredBy(1500)},
    {1564, sends<SCMD1564>, receives<SCMD1564>},
};
