/*
 * Registers the arena's commands: each receives a record, and only 5105 and 5106 name one to send.
 */
#include "net/records/arena.h"

#include "net/CommandMap.h"

const CommandRecords arenaRecords{
    {5100, receives<SCMD5100>},
    {5101, receives<SCMD5101>},
    {5102, receives<SCMD5102>},
    {5103, receives<SCMD5103>},
    {5104, receives<SCMD5104>},
    {5105, sends<CCMD5105>, receives<SCMD5105>},
    {5106, sends<CCMD5106>, receives<SCMD5106>},
    {5107, receives<SCMD5107>},
};
