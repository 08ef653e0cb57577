// A sum or product of numbers from outside, worked out in 64 bits, as the nearest int.
#pragma once

#include <algorithm>
#include <cstdint>
#include <limits>

constexpr int saturated(std::int64_t number) {
    using Limits = std::numeric_limits<int>;
    return static_cast<int>(std::clamp<std::int64_t>(number, Limits::min(), Limits::max()));
}
