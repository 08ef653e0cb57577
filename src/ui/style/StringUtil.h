// The small text operations of the widget layer. They keep nothing.
#pragma once

#include "engine/base/geometry.h"

#include <string>
#include <string_view>
#include <vector>

namespace StringUtil {

// The pieces look into `text`. An empty text is one empty piece.
std::vector<std::string_view> split(std::string_view text, std::string_view separator = ",");

// "x,y,width,height" in whole numbers. Any other count of pieces gives the empty rectangle.
Rect parseFormatString(std::string_view text, std::string_view separator = ",");

// In whole hundred millions or ten thousands, with the unit's word. Smaller and negative amounts stay as they are.
std::string formatMoney(int amount);

std::string firstUpCase(std::string_view text);
bool isEmail(std::string_view text);

} // namespace StringUtil
