// What the run's speed means for the effects of a battle.
#pragma once

#include "battle/run/StepHandOut.h"

namespace pace {

inline double seconds(double atMultipleOne) {
    return atMultipleOne / StepHandOut::multiple;
}

// Above double speed there are no names and no shakes, and numbers take their short form.
inline bool isHurried() {
    return StepHandOut::multiple > 4;
}

// From triple speed on an ordinary attack isn't shown at all.
inline bool skipsAttacks() {
    return StepHandOut::multiple >= 6;
}

} // namespace pace
