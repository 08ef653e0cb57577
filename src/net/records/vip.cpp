#include "net/records/vip.h"

#include "net/CommandMap.h"

const CommandRecords vipRecords{
    {500, receivesUnasked<SCMD500>},
    {501, receivesUnasked<SCMD501>},
    {503, sends<CCMD503>},
    {504, receives<SCMD504>},
};
