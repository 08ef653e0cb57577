// A floor of the cave: cells 1 to 30, row by row.
#pragma once

#include <vector>

namespace gridRules {

constexpr int columns = 6, cellCount = 30;

// The lowest id first.
std::vector<int> neighbours(int id); // beside, above and below
std::vector<int> ringAround(int id); // the diagonal ones too

} // namespace gridRules
