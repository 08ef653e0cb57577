#include "net/records/heroHall.h"

#include "net/CommandMap.h"

const CommandRecords heroHallRecords{
    {4900, receivesUnasked<SCMD4900>}, {4901, receivesUnasked<SCMD4901>}, {4902, receives<SCMD4902>},
    {4905, receives<SCMD4905>},        {4906, receivesUnasked<SCMD4906>}, {4907, receivesUnasked<SCMD4907>},
    {4908, receivesUnasked<SCMD4908>}, {4910, receivesUnasked<SCMD4910>}, {4911, receivesUnasked<SCMD4911>},
    {4913, receives<SCMD4913>},        {4915, receivesUnasked<SCMD4915>}, {4916, receives<SCMD4916>},
    {4917, receives<SCMD4917>},
};
