/*
 * Maps the hero hall's incoming commands to records; no entry gives a request type.
 */
#include "net/records/heroHall.h"

#include "net/CommandMap.h"

// 4901, 4902 and 4905 all carry SCMD4901MonsterInfo, so changing it alters three layouts.
const CommandRecords heroHallRecords{
    {4900, receives<SCMD4900>}, {4901, receives<SCMD4901>}, {4902, receives<SCMD4902>}, {4905, receives<SCMD4905>},
    {4906, receives<SCMD4906>}, {4907, receives<SCMD4907>}, {4908, receives<SCMD4908>}, {4910, receives<SCMD4910>},
    {4911, receives<SCMD4911>}, {4913, receives<SCMD4913>}, {4915, receives<SCMD4915>}, {4916, receives<SCMD4916>},
    {4917, receives<SCMD4917>},
};
