/*
 * `fade` climbs from 0 to 20, and strength peaks at 10, where it holds; at 20 `lit_` moves on,
 * while `named_` follows at the next peak.
 */
#include "heroes/lineup/ComboCycle.h"

#include <algorithm>

ComboCycle::ComboCycle(int count, int first, int hold) : count(count), lit_(first), named_(first), hold(hold) {}

void ComboCycle::advance() {
    if (hold > 0) {
        --hold;
        return;
    }
    fade = fade == dark ? 0 : fade + 1;
    strength_ = static_cast<double>(std::min(fade, dark - fade)) / peak;
    if (fade == peak) {
        hold = usualHold;
        named_ = lit_;
    } else if (fade == dark) {
        lit_ = (lit_ + 1) % count;
    }
}
