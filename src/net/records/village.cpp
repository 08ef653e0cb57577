/*
 * Ties the village's numbers to their records, and its requests to the pushes that answer them.
 */
#include "net/records/village.h"

#include "net/CommandMap.h"

// 5023, 5024 and 5025 name an answer but no request record; 5024 alone is answered by the list of
// buildings that are gone.
const CommandRecords villageRecords{
    {5000, receives<SCMD5000>},
    {5004, receives<SCMD5004>},
    {5006, receives<SCMD5006>},
    {5020, receives<SCMD5020>},
    {5021, receives<SCMD5021>},
    {5022, sends<CCMD5022>.answeredBy(5020)},
    {5023, answeredBy(5020)},
    {5024, answeredBy(5021)},
    {5025, answeredBy(5020)},
    {5027, receives<SCMD5027>},
    {5028, receives<SCMD5028>},
    {5030, receives<SCMD5030>},
    {5031, sends<CCMD5031>.answeredBy(5030)},
};
