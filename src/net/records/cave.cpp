/*
 * Maps the cave's commands to records; 5202 is only sent, the others only received.
 */
#include "net/records/cave.h"

#include "net/CommandMap.h"

const CommandRecords caveRecords{
    {5200, receives<SCMD5200>}, {5201, receives<SCMD5201>}, {5202, sends<CCMD5202>},
    {5206, receives<SCMD5206>}, {5207, receives<SCMD5207>},
};
