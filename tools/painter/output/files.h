// Whole files in and out. A failure throws.
// Free functions without state.
#pragma once

#include <filesystem>
#include <string>
#include <vector>

std::string readFile(const std::filesystem::path& path);

// Makes the folders on the way; the file appears whole or not at all.
void writeFile(const std::filesystem::path& path, std::string_view bytes);

// Sorted; none if the folder is missing.
std::vector<std::filesystem::path> filesBelow(const std::filesystem::path& folder);
