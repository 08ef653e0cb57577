/*
 * Registers the awakening's commands, of which 1561 is only received and 1565 only sent.
 */
#include "net/records/awakening.h"

#include "net/CommandMap.h"

const CommandRecords awakeningRecords{
    {1559, sends<CCMD1559>, receives<SCMD1559>},
    {1560, sends<CCMD1560>, receives<SCMD1560>},
    {1561, receives<SCMD1561>},
    {1565, sends<CCMD1565>},
};
