/*
 * Binds the home page commands; 1563 only goes out, 4801 only comes in.
 */
#include "net/records/mainpage.h"

#include "net/CommandMap.h"

const CommandRecords mainpageRecords{
    {1562, sends<CCMD1562>, receives<SCMD1562>},
    {1563, sends<CCMD1563>},
    {4801, receives<SCMD4801>},
};
