#include "net/records/rob.h"

#include "net/CommandMap.h"

const CommandRecords robRecords{
    {1900, receivesUnasked<SCMD1900>}, {1901, receives<SCMD1901>}, {1902, receivesUnasked<SCMD1902>},
    {1903, receives<SCMD1903>},        {1904, receives<SCMD1904>}, {1906, receivesUnasked<SCMD1906>},
    {1907, receives<SCMD1904Node>},
};
