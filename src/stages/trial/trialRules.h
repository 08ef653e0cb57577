// The boss trial's tries, prices and names.
#pragma once

#include <cstdint>
#include <string>

struct TrialTries {
    static constexpr int unlimited = -1;

    bool areUsedUp() const { return freeTimes <= 0 && totalTimes != unlimited && times >= totalTimes; }

    int times = 0, totalTimes = 0; // counted, and their limit
    int freeTimes = 0;
    int consume = 0; // an entry's price, in crystal and for the rest in diamonds
    int tiLi = 0;    // the energy that the page names
};

namespace trialRules {

std::int64_t diamondsForSweep(int fee, int entryPrice, int crystal);
std::string getLevelStr(int bossNumber); // its name, from number words

} // namespace trialRules
