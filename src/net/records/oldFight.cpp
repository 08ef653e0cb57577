/*
 * Registers the two older fight records for receiving only.
 */
#include "net/records/oldFight.h"

#include "net/CommandMap.h"

const CommandRecords oldFightRecords{
    {300, receives<SCMD300>},
    {301, receives<SCMD301>},
};
