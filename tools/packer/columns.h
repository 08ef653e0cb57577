// Finds the columns that nobody reads: a misspelled one would leave its field empty, and nothing else would tell.
#pragma once

#include <string>
#include <vector>

// Throws for a column, in any table below the folder, that no record described in the code has. The records of the wire
// don't count: they share too many words with the tables.
void checkColumns(const std::string& tables, const std::vector<std::string>& codeFolders);
