// Tables of a test's own, written into storage, where they win over the pack's.
#pragma once

#include <string>

// Both below "LoadJIT/". The binary one answers its path.
void putXmlTable(const std::string& name, const std::string& rows);
std::string putBinaryTable(const std::string& name, std::string_view jsonRows);

// These copies in place of the sample's, all on one map of 2 x 2 cells: two of floor, a wall and a mask.
void putCopies(std::string_view jsonRows);
