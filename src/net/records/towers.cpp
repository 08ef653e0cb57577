/*
 * Ties the tower commands to the records they bring in; 2301 is listed for that direction only,
 * without CCMD2301.
 */
#include "net/records/towers.h"

#include "net/CommandMap.h"

const CommandRecords towerRecords{
    {2015, receives<SCMD2015>}, {2300, receives<SCMD2300>}, {2301, receives<SCMD2301>}, {2800, receives<SCMD2800>},
    {2801, receives<SCMD2801>}, {2804, receives<SCMD2804>}, {2806, receives<SCMD2806>},
};
