// The practice server's JSON files. They are read from the sources at each start, so a change needs no build.
// A file that is missing or no JSON throws.
#pragma once

#include "engine/data/Value.h"

namespace dataFiles {

std::string pathOf(std::string_view name);

Value read(std::string_view name);
std::vector<Value> readFolder(std::string_view name); // in the order of the file names

Value parse(std::string_view json);

} // namespace dataFiles
