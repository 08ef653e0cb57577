// The market's discount: what a pack costs under it, and the line that announces it.
#pragma once

#include "core/color/colorMarkup.h"

#include <cstdint>

struct SCMD1243Info;

namespace marketRules {

struct Sale {
    bool operator==(const Sale&) const = default;

    double factor = 1;
    double end = 0; // of the sale's activity, in server seconds; 0 unless that is still ahead
};

Sale presentSale();

// Cut, not rounded, and reckoned in doubles as the server does: 100 at 0.29 is 28.
std::int64_t priceAt(double factor, int fullPrice);
std::int64_t priceOf(const SCMD1243Info& pack); // at present

std::vector<TextSegment> saleLine(const Sale& sale); // empty without a discount or an activity

} // namespace marketRules
