/*
 * Ties the training and talent commands to their records. 1531 to 1534 share the answer 1530, and
 * the four talent requests share 1544.
 */
#include "net/records/skills.h"

#include "net/CommandMap.h"

const CommandRecords skillRecords{
    {1530, receives<SCMD1530>},
    {1531, answeredBy(1530)},
    {1532, answeredBy(1530)},
    {1533, answeredBy(1530)},
    {1534, answeredBy(1530)},
    {1536, sends<CCMD1536>.answeredBy(1544)},
    {1537, sends<CCMD1537>.answeredBy(1544)},
    {1544, receives<SCMD1544>},
    {1545, sends<CCMD1545>.answeredBy(1544)},
    {1546, sends<CCMD1546>.answeredBy(1544)},
};
