/*
 * Binds the mail commands; 1400 alone is also sent.
 */
#include "net/records/mail.h"

#include "net/CommandMap.h"

const CommandRecords mailRecords{
    {1400, sends<CCMD1400>, receives<SCMD1400>},
    {1402, receives<SCMD1402>},
    {1406, receives<SCMD1406>},
    {1407, receives<SCMD1407>},
};
