// The floors that a key-maze's page lists.
#pragma once

#include <cstdint>
#include <vector>

namespace keyMazeRules {

constexpr int listedFloors = 7;

std::vector<int> floorsBelow(int current); // the last seven at most, rising
std::uint32_t colourOf(int floor);         // from floor 1 on

} // namespace keyMazeRules
