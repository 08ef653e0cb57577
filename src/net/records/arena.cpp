#include "net/records/arena.h"

#include "net/CommandMap.h"

const CommandRecords arenaRecords{
    {5100, receivesUnasked<SCMD5100>},
    {5101, receives<SCMD5101>},
    {5102, receives<SCMD5102>},
    {5103, receivesUnasked<SCMD5103>},
    {5104, receivesUnasked<SCMD5104>},
    {5105, sends<CCMD5105>, receives<SCMD5105>},
    {5106, sends<CCMD5106>, receives<SCMD5106>},
    {5107, receives<SCMD5107>},
};
