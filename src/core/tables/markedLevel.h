// A level with the mark of the language table, as in "Lv.20".
#pragma once

#include <string>

std::string markedLevel(int level);
