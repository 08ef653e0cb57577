/*
 * Ties the welfare and activity commands to their records. Nearly all are incoming only; 4011,
 * 4016 and 4204 also register a request.
 */
#include "net/records/welfare.h"

#include "net/CommandMap.h"

// 4001 and 4201 receive a bare element of the lists that other commands carry. A change to
// WelfareInfo therefore alters 4000, 4001 and 4004, and one to SCMD42Activity alters 4200 and
// 4201.
const CommandRecords welfareRecords{
    {4000, receives<SCMD4000>},
    {4001, receives<WelfareInfo>},
    {4002, receives<SCMD4002>},
    {4003, receives<SCMD4003>},
    {4004, receives<SCMD4004>},
    {4005, receives<SCMD4005>},
    {4006, receives<SCMD4006>},
    {4007, receives<SCMD4007>},
    {4008, receives<SCMD4008>},
    {4009, receives<SCMD4009>},
    {4010, receives<SCMD4010>},
    {4011, sends<CCMD4011>, receives<SCMD4011>},
    {4012, receives<SCMD4012>},
    {4013, receives<SCMD4013>},
    {4014, receives<SCMD4014>},
    {4015, receives<SCMD4015>},
    {4016, sends<CCMD4016>, receives<SCMD4016>},
    {4100, receives<SCMD4100>},
    {4101, receives<SCMD4101>},
    {4105, receives<SCMD4105>},
    {4200, receives<SCMD4200>},
    {4201, receives<SCMD42Activity>},
    {4202, receives<SCMD4202>},
    {4203, receives<SCMD4203>},
    {4204, sends<CCMD4204>, receives<SCMD4204>},
    {4207, receives<SCMD4207>},
    {4210, receives<SCMD4210>},
    {4211, receives<SCMD4211>},
};
