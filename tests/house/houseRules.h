// The three rules of docs/architecture.md on who may include whom, as a plain function over a tree of sources.
#pragma once

#include <map>
#include <string>
#include <vector>

using SourceTree = std::map<std::string, std::string>; // texts by their paths below src/

// A line for each offending include: where it stands, what it names and which rule it breaks.
std::vector<std::string> brokenHouseRules(const SourceTree& tree);
