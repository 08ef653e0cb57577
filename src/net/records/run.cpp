/*
 * Ties the run commands to their records, and unpacks exploration bytes into text. A sweep, 2009,
 * is answered by 2003.
 */
#include "net/records/run.h"

#include "net/CommandMap.h"

#include <bitset>

const CommandRecords runRecords{
    {2000, sends<CCMD20000>, receives<SCMD20000>},
    {2002, receives<SCMD2002>},
    {2003, sends<CCMD2003>, receives<SCMD2003>},
    {2009, sends<CCMD2009>.answeredBy(2003)},
    {2201, receives<SCMD2201>},
};

std::string explorationText(const List<SCMD203ExplorationState>& states) {
    std::string cells;
    // The highest bit is written first, matching the order of the cells: 5 adds "00000101".
    for (const SCMD203ExplorationState& eightCells : states)
        cells += std::bitset<8>(eightCells.a_state.unsignedValue()).to_string();
    return cells;
}
