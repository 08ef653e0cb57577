// A bitmap font of white blocks with round measures, for tests that count on the size of a text: ASCII characters
// are half as wide as the font size, those of "哈中文字，。" as wide as it, and a line is as high as it.
#pragma once

#include <string_view>

void registerBlockFont(std::string_view name = "QL_Font");
