// The warning tip, for screens and rules alike. Checks are chained with `&&`: the first that fails shows its warning.
#pragma once

#include <string>

void warn(int text); // by its number
void warn(std::string words);

[[nodiscard]] bool holdsOrWarns(bool condition, int text);
