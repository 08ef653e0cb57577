// How full a bar is, from 0 to 1. Nothing to fill gives an empty one.
#pragma once

#include <algorithm>

inline double fraction(double part, double whole) {
    return whole > 0 ? std::clamp(part / whole, 0.0, 1.0) : 0;
}
