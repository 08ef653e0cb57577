/*
 * Works out from hit points, end time and the server's clock what state a boss is in and where it
 * stands in the list.
 */
#include "raids/discovered/bossListRules.h"

#include <algorithm>

// Hit points are tested first, so a killed boss stays killed after its time is up. With e_time at
// 100, a boss with hit points is alive at 100 and expired at 101.
bossListRules::State bossListRules::stateOf(const SCMD2207Node& boss, double now) {
    if (boss.c_power <= 0)
        return State::killed;
    return boss.e_time < now ? State::expired : State::alive;
}

std::vector<SCMD2207Node> bossListRules::inOrder(std::vector<SCMD2207Node> bosses, double now) {
    // An example with now at 100, as (hit points, end): the sort gives (80, 90), (50, 120), (30,
    // 95), (0, 130). The partition moves (50, 120), (0, 130) to the front, and the reversal leaves
    // (30, 95), (80, 90) behind them. The partition must be stable, or the sorted order within the
    // groups would be lost.
    std::ranges::stable_sort(bosses, std::greater(),
                             [](const SCMD2207Node& boss) { return std::pair(boss.c_power, boss.e_time); });
    const auto runOut =
        std::ranges::stable_partition(bosses, [now](const SCMD2207Node& boss) { return boss.e_time >= now; });
    // runOut is a view of the tail of bosses, so this turns the tail round in place.
    std::ranges::reverse(runOut);
    return bosses;
}
