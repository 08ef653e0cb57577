#include "net/records/run.h"

#include "net/CommandMap.h"

#include <bitset>

void addRunRecords(CommandMap& map) {
    map.sends<CCMD20000>(2000);
    map.sends<CCMD2003>(2003);
    map.sends<CCMD2009>(2009);

    map.receives<SCMD20000>(2000);
    map.receives<SCMD2002>(2002);
    map.receives<SCMD2003>(2003);
    map.receives<SCMD2201>(2201);
}

std::string explorationText(const List<SCMD203ExplorationState>& states) {
    std::string cells;
    for (const SCMD203ExplorationState& eightCells : states)
        cells += std::bitset<8>(eightCells.a_state.unsignedValue()).to_string();
    return cells;
}
