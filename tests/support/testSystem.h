// What the tests ask of the system that they run on.
#pragma once

#include <filesystem>
#include <string>

void setVariable(const char* name, const std::string& value);
void removeVariable(const char* name);

std::filesystem::path makeScratchFolder(); // new, and this process's own
std::filesystem::path buildFolder();       // with the programs in bin/ and the pack in pack/

// Shows a file or folder in another place too. Nobody may write there.
void putLink(const std::filesystem::path& place, const std::filesystem::path& target);
