/*
 * Binds the notice commands to their records; 9005 goes both ways, 9006 only out, the others only
 * in.
 */
#include "net/records/notices.h"

#include "net/CommandMap.h"

const CommandRecords noticeRecords{
    {4300, receives<SCMD4300>}, {4301, receives<SCMD4301>}, {9002, receives<SCMD9002>},
    {9003, receives<SCMD9003>}, {9004, receives<SCMD9004>}, {9005, sends<CCMD9005>, receives<SCMD9005>},
    {9006, sends<CCMD9006>},    {9011, receives<SCMD9011>},
};
