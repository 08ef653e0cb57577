#include "net/records/towers.h"

#include "net/CommandMap.h"

const CommandRecords towerRecords{
    {2015, receivesUnasked<SCMD2015>}, {2300, receivesUnasked<SCMD2300>}, {2301, receives<SCMD2301>},
    {2800, receivesUnasked<SCMD2800>}, {2801, receivesUnasked<SCMD2801>}, {2804, receives<SCMD2804>},
    {2806, receivesUnasked<SCMD2806>},
};
