/*
 * Works out how full a health bar is.
 */
#include "battle/fight/BattleCondition.h"

#include <algorithm>

// With maxHp 200, hp 50 gives 0.25, 260 gives 1 and -5 gives 0.
double BattleCondition::healthShare() const {
    return maxHp > 0 ? std::clamp(double(hp) / maxHp, 0.0, 1.0) : 0;
}
