// Reads the descriptions of the sample's pictures, effects and sounds.
// Free functions without state.
#pragma once

#include "description/Node.h"

#include <filesystem>

// The top elements of all files, expanded, in the order of the files' names.
std::vector<Node> readDescriptions(const std::filesystem::path& sampleFolder);
