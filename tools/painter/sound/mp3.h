// Writes one channel of sound as an mp3 file.
// Free functions without state.
#pragma once

#include <string>
#include <vector>

// Samples run from -1 to 1.
std::string encodeMp3(const std::vector<float>& samples, int rate);
