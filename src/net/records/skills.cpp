#include "net/records/skills.h"

#include "net/CommandMap.h"

const CommandRecords skillRecords{
    {1530, receivesUnasked<SCMD1530>}, {1536, sends<CCMD1536>}, {1537, sends<CCMD1537>},
    {1544, receivesUnasked<SCMD1544>}, {1545, sends<CCMD1545>}, {1546, sends<CCMD1546>},
};
