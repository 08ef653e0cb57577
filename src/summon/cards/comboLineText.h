// A team combo's line of names in a cell that has room for two rows.
#pragma once

#include "core/color/colorMarkup.h"

class ColorTxt;

// In the size of the label that `line` stands in for, or smaller while it takes more rows.
void showComboLine(ColorTxt& line, const std::vector<TextSegment>& pieces);
