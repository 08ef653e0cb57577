// Makes zip archives for tests of whatever reads them.
#pragma once

#include <string>
#include <vector>

using NamedTexts = std::vector<std::pair<std::string, std::string>>;

// The path of an archive in the scratch folder with these entries, in this order. It replaces the one before.
std::string archiveOf(const NamedTexts& entries, bool compressed = true);
