// What the bag and the equipment screen read of the treasures' tables.
// They are read at the first question and kept for the run.
#pragma once

#include "items/bag/itemRows.h"

namespace TreasureTables {

const std::vector<int>& getExpCards();                        // item ids
const TreasureAttriCfg* getLvAttriCfg(int kind, int quality); // null without a row
const std::vector<TreasureLockCfg>& getLockCfgArr(int cfgId); // in the order of the file

} // namespace TreasureTables
