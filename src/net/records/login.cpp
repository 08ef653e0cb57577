/*
 * Binds the session commands to their records; 103, 105, 110 and 112 are receive-only, 113 is
 * send-only.
 */
#include "net/records/login.h"

#include "net/CommandMap.h"

const CommandRecords loginRecords{
    {100, sends<CCMD100>, receives<SCMD100>},
    {101, sends<CCMD101>, receives<SCMD101>},
    {102, sends<CCMD102>, receives<SCMD102>},
    {103, receives<SCMD103>},
    {105, receives<SCMD105>},
    {110, receives<SCMD110>},
    {112, receives<SCMD112>},
    {113, sends<CCMD113>},
};
