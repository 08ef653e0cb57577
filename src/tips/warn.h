// The warning tip, for screens and rules alike.
#pragma once

#include <string>

void warn(int text); // by its number
void warn(std::string words);
