/*
 * Ties the stage commands to their records; 2011 receives a record although its request is marked
 * as never answered.
 */
#include "net/records/stages.h"

#include "net/CommandMap.h"

const CommandRecords stageRecords{
    {2001, receives<SCMD2001>},
    {2008, sends<CCMD2008>, receives<SCMD2008>},
    {2011, answeredBy(SentRecord::never), receives<SCMD2011>},
    {2012, receives<SCMD2012>},
    {2013, receives<SCMD2013>},
};
