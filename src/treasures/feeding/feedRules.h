// How something that is fed gains levels, be it a treasure or a fairy.
#pragma once

#include <cstdint>
#include <functional>

namespace feedRules {

// The experience that leads from a level to the next; 0 at the top, and for a level that the table lacks.
using Steps = std::function<int(int level)>;

struct Standing {
    int lv = 0;
    std::int64_t exp = 0; // towards the next level

    bool operator==(const Standing&) const = default;
};

Standing walk(const Steps& steps, Standing from);         // what is left at the top level stays, uncapped
std::int64_t expToTop(const Steps& steps, Standing from); // 0 or less at the top

// What a meal would make of its eater. The empty one stands for no eater.
struct Forecast {
    bool isWasteful() const { return canTake > 0 && fed > canTake; }
    bool blinks() const { return fed > 0 && need > 0; }

    Standing now, after;
    double fillNow = 0, fillAfter = 0; // of the bar
    int need = 0;                      // at the present level
    std::int64_t fed = 0, canTake = 0;
};

Forecast forecast(const Steps& steps, Standing now, std::int64_t fed);

} // namespace feedRules
