/*
 * Registers three incoming records and the contact form of 503, which is only sent.
 */
#include "net/records/vip.h"

#include "net/CommandMap.h"

const CommandRecords vipRecords{
    {500, receives<SCMD500>},
    {501, receives<SCMD501>},
    {503, sends<CCMD503>},
    {504, receives<SCMD504>},
};
