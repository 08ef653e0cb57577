// The game's dice: for names, music and looks, never for secrets.
// One generator for the process, seeded by the system.
#pragma once

#include <cstddef>
#include <cstdint>

namespace chance {

std::size_t below(std::size_t count); // from 0 to count - 1, all equally likely; 0 for a count of 0
double fraction();                    // from 0 to just below 1
void seed(std::uint32_t value);       // the same draws follow the same seed

} // namespace chance
