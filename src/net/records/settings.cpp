/*
 * Ties three commands to their records; only 114 lists an answer.
 */
#include "net/records/settings.h"

#include "net/CommandMap.h"

const CommandRecords settingRecords{
    {104, sends<CCMD104>},
    {114, sends<CCMD114>, receives<SCMD114>},
    {9010, sends<CCMD9010>},
};
