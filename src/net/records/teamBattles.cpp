/*
 * Ties each number to the record its incoming body is read into. The table covers that direction
 * only, so CCMD5503 and CCMD5505 do not appear.
 */
#include "net/records/teamBattles.h"

#include "net/CommandMap.h"

const CommandRecords teamBattleRecords{
    {5502, receives<SCMD5502>}, {5503, receives<SCMD5503>}, {5504, receives<SCMD5504>}, {5506, receives<SCMD5506>},
    {5507, receives<SCMD5507>}, {5508, receives<SCMD5508>}, {5509, receives<SCMD5509>}, {5510, receives<SCMD5510>},
    {5511, receives<SCMD5511>}, {5512, receives<SCMD5512>}, {5513, receives<SCMD5513>}, {5514, receives<SCMD5514>},
    {5515, receives<SCMD5515>},
};
