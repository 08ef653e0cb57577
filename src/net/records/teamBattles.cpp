#include "net/records/teamBattles.h"

#include "net/CommandMap.h"

const CommandRecords teamBattleRecords{
    {5502, receivesUnasked<SCMD5502>}, {5503, receivesUnasked<SCMD5503>}, {5504, receivesUnasked<SCMD5504>},
    {5506, receivesUnasked<SCMD5506>}, {5507, receivesUnasked<SCMD5507>}, {5508, receives<SCMD5508>},
    {5509, receives<SCMD5509>},        {5510, receivesUnasked<SCMD5510>}, {5511, receivesUnasked<SCMD5511>},
    {5512, receivesUnasked<SCMD5512>}, {5513, receives<SCMD5513>},        {5514, receives<SCMD5514>},
    {5515, receives<SCMD5515>},
};
