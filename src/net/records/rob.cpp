/*
 * Ties the rob commands to the records they receive; 1907 brings one bare row of 1904's list.
 */
#include "net/records/rob.h"

#include "net/CommandMap.h"

const CommandRecords robRecords{
    {1900, receives<SCMD1900>}, {1901, receives<SCMD1901>}, {1902, receives<SCMD1902>},     {1903, receives<SCMD1903>},
    {1904, receives<SCMD1904>}, {1906, receives<SCMD1906>}, {1907, receives<SCMD1904Node>},
};
