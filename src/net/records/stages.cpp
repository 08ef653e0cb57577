#include "net/records/stages.h"

#include "net/CommandMap.h"

const CommandRecords stageRecords{
    {2001, receivesUnasked<SCMD2001>}, {2008, sends<CCMD2008>, receivesUnasked<SCMD2008>},
    {2011, receivesUnasked<SCMD2011>}, {2012, receives<SCMD2012>},
    {2013, receivesUnasked<SCMD2013>},
};
