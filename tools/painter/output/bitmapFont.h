// The bitmap font: white letters with an outline, so that a label's colour leaves the outline dark.
// Free functions without state.
#pragma once

#include "description/Node.h"

#include <filesystem>

// Latin-1, the font's own list and whatever stands in the files below the folders, as far as a typeface has it.
std::u32string charactersFor(const Node& font, const std::vector<std::filesystem::path>& folders);

// The picture file and the description.
std::vector<std::string> makeFont(const Node& font, const std::u32string& characters);
