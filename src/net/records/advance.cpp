/*
 * Registers what arrives for a hero's advance, one record per command.
 */
#include "net/records/advance.h"

#include "net/CommandMap.h"

const CommandRecords advanceRecords{
    {1555, receives<SCMD1555>},
    {1556, receives<SCMD1556>},
    {1557, receives<SCMD1557>},
};
