// Who holds the champions' slots of the emblem tower.
#pragma once

#include <string>

struct SCMD2804;

namespace championRules {

struct Holder {
    std::string name, head; // the path of the picture
};

// The slot that may be challenged from the floor that is shown; null on the lower places, or before the slots have
// come.
const SCMD2804* slotInReach();

// The player who holds it, else its monsters; empty when the tables know neither.
Holder holderOf(int slotId);

} // namespace championRules
