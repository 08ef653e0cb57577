// The lists of ids that system values hold, such as "[1651,1671]".
// A piece that is no number gives 0, so "[]" is a list of one 0.
#pragma once

#include <string>
#include <vector>

std::vector<int> idList(std::string text, char separator = ',');
