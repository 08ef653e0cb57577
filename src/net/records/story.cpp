/*
 * Ties four story commands to records that are only received.
 */
#include "net/records/story.h"

#include "net/CommandMap.h"

const CommandRecords storyRecords{
    {3300, receives<SCMD3300>},
    {3301, receives<SCMD3301>},
    {3302, receives<SCMD3302>},
    {3303, receives<SCMD3303>},
};
