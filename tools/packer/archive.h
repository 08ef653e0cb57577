// Makes a zip archive in memory.
#pragma once

#include "engine/base/Bytes.h"

#include <map>
#include <string>

using FileSet = std::map<std::string, Bytes>; // by relative path

Bytes zipArchive(const FileSet& contents);
