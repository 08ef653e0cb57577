/*
 * Registers 4800 and 4803 in both directions; their requests are listed although they have no
 * fields.
 */
#include "net/records/titles.h"

#include "net/CommandMap.h"

const CommandRecords titleRecords{
    {4800, sends<CCMD4800>, receives<SCMD4800>},
    {4803, sends<CCMD4803>, receives<SCMD4803>},
};
