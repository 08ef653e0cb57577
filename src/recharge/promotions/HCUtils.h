// A tier's number as a numeral, put together from the language table's words.
#pragma once

#include <string>

namespace HCUtils {

std::string getChineseNum(int number); // its thousands are dropped

} // namespace HCUtils
